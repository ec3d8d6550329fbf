namespace Corvane3;

/// <summary>Which notices slide in on screen. All others are in the log only.</summary>
public static class Toasts
{
    private static Notices Notices => DataFolder.Current.Notices;

    [Contract] public static bool UpstreamSlideIn { get => Notices.UpstreamSlideIn; set => Notices.UpstreamSlideIn = value; }

    [Contract] public static bool Chat { get => Notices.Chat; set => Notices.Chat = value; }

    [Contract] public static bool Problems { get => Notices.Problems; set => Notices.Problems = value; }

    [Contract] public static bool ForkInfo { get => Notices.ForkInfo; set => Notices.ForkInfo = value; }

    public static void RouteUpstream(string message, bool wanted = false) => Notices.RouteUpstream(message, wanted);

    public static void RouteChat(string message, bool wanted = false) => Notices.RouteChat(message, wanted);
}
