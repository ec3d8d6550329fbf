using Corvane3.UI;

namespace Kestrel.Duel;

/// <summary>Gives each line from a peer its side. A quicker peer greets before this table stands, so lines wait until the sides are known.</summary>
public sealed class RemoteLineInbox
{
    /// <summary>The last line of each speaker.</summary>
    private readonly Dictionary<int, RemoteLine> early = [];
    private Action<int, RemoteLine>? show;

    public void Open(Action<int, RemoteLine> showForSide)
    {
        show = showForSide;
        foreach (var (player, line) in early) Add(player, line);
        early.Clear();
    }

    /// <param name="player">The chat index of a duelist.</param>
    public void Add(int player, RemoteLine line)
    {
        if (show is null) early[player] = line;
        else if (ChatPanel.GetPlayerPosition(player) is not ChatPanel.PlayerPosition.Me and var position) show(ChatPanel.IsNear(position) ? 0 : 1, line);
    }
}
