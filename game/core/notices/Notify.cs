namespace Corvane3;

/// <summary>Tells the player something in passing. Any thread may call.</summary>
public static class Notify
{
    private static Notices Notices => DataFolder.Current.Notices;

    /// <summary>Something went wrong.</summary>
    public static void Problem(string message) => Notices.Problem(message);

    /// <summary>Something is not as it should be.</summary>
    public static void Warn(string message) => Notices.Warn(message);

    /// <summary>What the player asked for has succeeded, and nothing else on screen says so.</summary>
    public static void Done(string message) => Notices.Done(message);

    /// <summary>Something happened; recorded, and shown only when the player wants to see everything.</summary>
    public static void Say(string message) => Notices.Say(message);
}
