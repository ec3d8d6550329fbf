namespace Corvane3.Net;

/// <summary>What a room was joined for. All but <see cref="Remote"/> run on this program's own server.</summary>
public enum RoomOrigin
{
    Remote,
    Solo,
    LocalHost,
    HandTest,
}
