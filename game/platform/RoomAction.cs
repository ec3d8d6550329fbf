namespace Corvane3.Net;

/// <summary>What a room password asks of the platform's duel server.</summary>
public enum RoomAction { CreatePublic = 1, CreatePrivate = 2, JoinPublic = 3, JoinPrivate = 5 }
