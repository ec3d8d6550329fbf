using System.Security.Cryptography;

namespace Corvane3.StandIn;

/// <summary>An account of the stand-in platform.</summary>
public sealed class StandInUser(int id, string name, string password)
{
    public int Id { get; } = id;

    public string Name { get; } = name;

    public string Password { get; } = password;

    /// <summary>Setting another one lets the old one expire.</summary>
    public string Token { get; set; } = RandomNumberGenerator.GetHexString(32);

    public int Secret { get; } = RandomNumberGenerator.GetInt32(1, int.MaxValue);
}
