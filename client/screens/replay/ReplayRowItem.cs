using Corvane3;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.UI;
using Kestrel.Replays;

namespace Kestrel.UI;

/// <summary>A row of the replay list: when and for how many turns, and for each player name, deck case, damage taken and life left.</summary>
public sealed class ReplayRowItem : ListRow
{
    private const string Unknown = "—";

    public static Rgba SeatColor(int winner, int seat) => Program.instance.Library.Theme.Color(seat == winner ? "brassLight" : "quiet");

    /// <summary>A player's name, as the table shows it, or those of a team.</summary>
    public static string NameOf(ReplayInfo info, int seat)
    {
        var player = Duelist.NameOf(info.PlayerLabel(seat), info.ownerDeck[seat], info.IsPerson(seat));
        return info.partners[seat] is { Length: > 0 } partner
            ? Loc.Text("{0} and {1}", player, Duelist.NameOf(partner, null, info.IsPerson(seat, isPartner: true)))
            : player;
    }

    public void Bind(ReplayInfo info)
    {
        var hasResult = info.scanned && !info.legacyZrp;
        Text("Date").Text = info.display;
        Text("Turns").Text = Loc.Text("Turns: [?]", hasResult ? $"{info.turns}" : Unknown);
        for (var seat = 0; seat < 2; seat++)
        {
            GetElement<DeckCasePicture>($"Case{seat}")!.Show(info.deckCase[seat]);
            SetElementActive($"Winner{seat}", info.winner == seat);
            Show("Name", NameOf(info, seat));
            Show("Damage", hasResult ? $"{info.damage[seat]}" : Unknown);
            Show("Life", hasResult ? $"{info.lp[seat]}" : Unknown);

            void Show(string part, string text) => (Text(part + seat).Text, Text(part + seat).Tint) = (text, SeatColor(info.winner, seat));
        }
    }

    /// <summary>Chooses the replay. Unlike Enter and the gamepad, a click does not play it.</summary>
    public override void OnClick()
    {
        if (!isOn) base.OnClick();
    }

    private Label Text(string label) => GetElement<Label>(label)!;
}
