namespace ArcanSharp.Network.Enums;

/// <summary>What became of a player in the room. Values below 8 are the seat they moved to.</summary>
public enum PlayerChange : byte
{
    Observe = 8,
    Ready = 9,
    NotReady = 10,
    Leave = 11,
}
