namespace Kestrel.Tournament;

public enum EntrantKind { Cpu, Human }
