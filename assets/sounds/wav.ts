/** Puts samples between -1 and 1 into a sound file: one channel, 16 bits, uncompressed. */
export function wavFile(samples: Float32Array, sampleRate: number) {
  const HEADER_SIZE = 44;
  const file = Buffer.alloc(HEADER_SIZE + samples.length * 2);
  file.write("RIFF", 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write("WAVEfmt ", 8);
  file.writeUInt32LE(16, 16); // size of the format
  file.writeUInt16LE(1, 20); // uncompressed
  file.writeUInt16LE(1, 22); // channels
  file.writeUInt32LE(sampleRate, 24);
  file.writeUInt32LE(sampleRate * 2, 28); // bytes a second
  file.writeUInt16LE(2, 32); // bytes a sample
  file.writeUInt16LE(16, 34); // bits a sample
  file.write("data", 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, i) => {
    file.writeInt16LE(Math.round(sample * 32_767), HEADER_SIZE + i * 2);
  });
  return file;
}
