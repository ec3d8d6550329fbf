namespace Corvane3.Net;

/// <summary>One entry of a duel record: a message of the engine, or one of the kinds that only records know.</summary>
public sealed record RecordedPacket(byte Function, byte[] Data);
