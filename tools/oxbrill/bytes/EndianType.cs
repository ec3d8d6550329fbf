namespace Oxbrill;

public enum EndianType { LittleEndian, BigEndian }
