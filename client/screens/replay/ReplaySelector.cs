using Kestrel.Replays;

namespace Corvane3.UI;

/// <summary>The replay screen: results and opening hands, with the classic list for renaming and deleting behind "Rename or Delete".</summary>
public sealed class ReplaySelector : Servant
{
    public ReplaySelector() => Playback = new ReplayPlayback(Library);

    public ReplayLibrary Library { get; } = new();

    public ReplayPlayback Playback { get; }

    /// <summary>The file of the replay that is chosen, in either face; null at the start of a visit.</summary>
    public string? Chosen { get; set; }

    public override string Label_UI => "ServantUI/ReplayScreenUI.prefab";

    public override string Label_ClassicUI => "ServantUI/ReplaySelectorUI.prefab";

    protected override string ClassicViewCaption => "Rename or Delete";

    protected override bool IsStartingPlace => true;

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
    }

    /// <summary>A visit begins with the newest replay, except on the way back from a replay or from one of its decks.</summary>
    public override void Show(int preDepth)
    {
        if (!showing && Game.lastServant is not (KelCore or DeckEditor)) Chosen = null;
        base.Show(preDepth);
    }

    public override bool Launch(LaunchArguments given) => PlayReplay(given.Replay!);

    /// <summary>Plays the duel record of this name, else the classic replay, at once and in full view. On false the player has been told why.</summary>
    public bool PlayReplay(string name)
    {
        if (Library.Find(name) is { } info) return Playback.Play(info, godView: true);
        Notify.Warn(Loc.Text("There is no replay “[?]”.", name));
        return false;
    }

    /// <summary>Opens a player's deck read-only in the deck editor.</summary>
    public void OpenDeck(ReplayInfo replay, string player, IEnumerable<int> main, IEnumerable<int> extra)
    {
        var name = SafeName.Clean($"{ReplayStore.BaseName(replay)}_{player}"); // the editor may save the deck under it
        Game.deckEditor.SwitchCondition(DeckEditor.Condition.ReplayDeck, name, new Duel.ArcanSharp.Deck([.. main], [.. extra], []));
        Game.ShiftToServant(Game.deckEditor);
    }
}
