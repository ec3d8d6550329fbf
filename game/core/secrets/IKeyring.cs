namespace Corvane3;

/// <summary>Where the system keeps the secrets of its user, locked while nobody is signed in. Whoever copies a data folder does not have it.</summary>
public interface IKeyring
{
    /// <summary>Returns null if it keeps none of the game. Can ask the user to unlock it, and waits for that.</summary>
    /// <exception cref="IOException">There is no such place, or the user keeps it locked.</exception>
    string? Find();

    /// <exception cref="IOException">As above.</exception>
    void Keep(string secret);
}
