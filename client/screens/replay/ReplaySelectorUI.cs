using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.Rules;
using Kestrel.Replays;
using Thimble;

namespace Corvane3.UI;

/// <summary>The replay screen's classic view: the files by date or name, each duel's settings and decks, renaming and deleting.</summary>
public sealed class ReplaySelectorUI : ListViewUI
{
    private const int MaxPlayers = 4;
    private const int TextNoShuffle = 1230, TextLife = 1231, TextHand = 1232, TextDraw = 1233, TextTag = 1246, TextRuleZero = 1259;

    private readonly Dictionary<ReplayVersion, ZRP?> cachedZRPs = [];
    private List<ReplayInfo> replays = [];
    private bool sortByName;

    public override Control? MainControl => Element<Control>("ButtonGodView");

    private ReplayInfo? Selected => replays.ElementAtOrDefault(selectedIndex);

    private static ReplayLibrary Library => Game.replay.Library;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        var library = Library;
        library.Updated += OnReplayScanned;
        Destroyed.Register(() => library.Updated -= OnReplayScanned);
    }

    public override void ShowEvent()
    {
        base.ShowEvent();
        Print();
    }

    /// <summary>Lists the files again, with the chosen one still chosen.</summary>
    public void Print()
    {
        replays = Library.List();
        if (sortByName) replays.Sort((a, b) => string.Compare(a.name, b.name, StringComparison.CurrentCulture));
        Element<SelectionButton>("ButtonSort").SetButtonText(OrderText(sortByName));
        PrintRows(replays.Count, replays.FindIndex(info => info.filePath == Game.replay.Chosen));
    }

    public override void OnPlay() => Play(godView: true);

    public void OnRecordedView() => Play(godView: false);

    public void OnRename()
    {
        if (Selected is not { } info) return;
        Game.ui_.Prompt(
            Loc.Text("Enter a new name for the replay"), ReplayStore.BaseName(info), name => ReplayRename(info, name), validation: ValidationType.Path);
    }

    public void OnDelete()
    {
        if (Selected is not { } info) return;
        Game.ui_.Confirm(Loc.Text("Delete Replay"), Loc.Text("Delete the replay “[?]”?", info.display), Loc.Text("OK"), Loc.Text("Cancel"),
            warning: true, onYes: () => Delete(info));
    }

    public void OnSort() => Game.ui_.Choose(Loc.Text("Sort"), "", [new(OrderText(byName: false)), new(OrderText(byName: true))], chosen =>
    {
        sortByName = chosen == 1;
        Print();
    });

    public void OnDeck(int player)
    {
        if (Selected is { } info && CacheZRP(info)?.playerData.ElementAtOrDefault(player) is { } data)
            Game.replay.OpenDeck(info, data.name, data.main, data.extra);
    }

    public override void SelectOnRight() => Element<Control>(Element("ButtonPlayer0").Active ? "ButtonPlayer0" : "ButtonGodView").Select();

    protected override void Refresh(ListRow row)
    {
        var info = replays[row.index];
        ((PictureRow)row).Show(info.display, CacheZRP(info)?.playerData is [{ main: [var first, ..] }, ..] ? first : 0);
    }

    protected override void ShowDetails(int index)
    {
        Game.replay.Chosen = replays[index].filePath;
        ShowDuel(replays[index]);
    }

    private void ShowDuel(ReplayInfo info)
    {
        var zrp = CacheZRP(info);
        Element<Label>("TextName").Text = info.display;
        Element("ButtonRecordedView").Active = !info.legacyZrp;
        SetOverview(zrp is null ? "" : string.Join('\n', Describe(zrp)));
        for (var player = 0; player < MaxPlayers; player++)
        {
            var (button, data) = (Element<SelectionButton>($"ButtonPlayer{player}"), zrp?.playerData.ElementAtOrDefault(player));
            button.Node.Active = data is not null;
            if (data is null) continue;
            var (seat, isPartner) = zrp is { Classic.IsTag: true } ? (player / 2, player % 2 == 1) : (player, false); // the summary may not be read yet
            var name = data.name == "" ? info.PlayerLabel(seat) : data.name;
            var shown = Duelist.NameOf(name, isPartner ? null : info.ownerDeck[seat], info.IsPerson(seat, isPartner));
            button.SetButtonText(Loc.Text("Deck of [?]", shown));
        }
        if (!info.scanned) Library.ScanAllAsync([info]).Forget(); // new, or renamed here; its decks tell the names
    }

    /// <summary>Files are read while the other face is shown too, so this chooses nothing.</summary>
    private void OnReplayScanned(ReplayInfo info)
    {
        var index = replays.FindIndex(listed => listed.Version == info.Version);
        if (index < 0 || !info.scanned) return;
        replays[index] = info;
        if (index == selectedIndex) ShowDuel(info);
    }

    private static string OrderText(bool byName) => Loc.Text(byName ? "By Name" : "By Date");

    private static IEnumerable<string> Describe(ZRP zrp)
    {
        if ((zrp.opt & DuelOptions.Tag) != 0) yield return StringHelper.GetUnsafe(TextTag);
        yield return StringHelper.GetUnsafe(TextRuleZero + DuelOptions.RuleOf(zrp.opt));
        yield return $"{StringHelper.GetUnsafe(TextLife)} {zrp.StartLp}";
        yield return $"{StringHelper.GetUnsafe(TextHand)} {zrp.StartHand}";
        yield return $"{StringHelper.GetUnsafe(TextDraw)} {zrp.DrawCount}";
        if ((zrp.opt & DuelOptions.NoDeckShuffle) != 0) yield return StringHelper.GetUnsafe(TextNoShuffle);
    }

    private void Play(bool godView)
    {
        if (Selected is { } info && Game.replay.showing) Game.replay.Playback.Play(info, godView);
    }

    /// <summary>Chooses the next replay, or the last one when there is no next. A file that can't be deleted stays chosen.</summary>
    private void Delete(ReplayInfo info)
    {
        var index = replays.FindIndex(listed => listed.Version == info.Version);
        if (ReplayStore.Delete(info))
        {
            Notify.Done(Loc.Text("Replay “[?]” deleted.", info.display));
            Game.replay.Chosen = (replays.ElementAtOrDefault(index + 1) ?? replays.ElementAtOrDefault(index - 1))?.filePath;
        }
        else Notify.Warn(Loc.Text("The replay could not be deleted."));
        Print();
    }

    private void ReplayRename(ReplayInfo info, string newName)
    {
        if (!ReplayStore.Rename(info, newName))
        {
            ReplayStore.WarnOfName(newName);
            return;
        }
        Game.replay.Chosen = ReplayStore.PathAs(info.filePath, newName);
        Print();
    }

    private ZRP? CacheZRP(ReplayInfo info)
    {
        if (!cachedZRPs.TryGetValue(info.Version, out var zrp)) cachedZRPs[info.Version] = zrp = ReplayReader.ReadFirstReplay(info);
        return zrp;
    }
}
