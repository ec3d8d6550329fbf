namespace Corvane3;

/// <summary>Tells the player something in passing. Any thread may call.</summary>
public static class Notify
{
    private static Notices Notices => DataFolder.Current.Notices;

    /// <summary>Reports that something went wrong.</summary>
    public static void Problem(string message) => Notices.Problem(message);

    /// <summary>Reports that something is not as it should be.</summary>
    public static void Warn(string message) => Notices.Warn(message);

    /// <summary>Reports the success of something that the player asked for, if nothing else on screen shows it.</summary>
    public static void Done(string message) => Notices.Done(message);

    /// <summary>Records an event. It is shown only if the player wants to see everything.</summary>
    public static void Say(string message) => Notices.Say(message);
}
