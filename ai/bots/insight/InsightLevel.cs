namespace Kestrel.Bot;

public enum InsightLevel { None, Hand, Full }
