namespace Corvane3.Net;

/// <summary>The numbers that a platform's duel server and its clients agree on for room passwords.</summary>
public sealed record RoomKeys(int Modulus = 65521, int Offset = 11, int PrivateRoomMask = 0x2C71E9);
