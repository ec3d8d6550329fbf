using Corvane3.Engine.Drawing;
using Kestrel.Characters;
using Kestrel.Services;
using Kestrel.Tournament;

namespace Corvane3.UI;

/// <summary>The tournament page: the formats, the bracket of the running tournament, and its results.</summary>
public sealed class TournamentReactUI : DeckLibraryReactUI
{
    private const string TrophyPrefix = "trophy:";

    private readonly TournamentJson json = new();
    private int resultVersion;

    private static string EntryDeck => DeckKey.InUse.ToString();

    /// <summary>Shows the page. Only the return from a match keeps its place. A draw is not stored, so the page is told of it by a global.</summary>
    public override void ShowEvent()
    {
        launchedFromHere = TournamentSession.MatchInFlight;
        if (TournamentSession.CollectResult() is { } line)
        {
            SetGlobal("resultIsDraw", line.draw);
            SetGlobal("resultVersion", ++resultVersion);
        }
        TournamentSession.Refresh();
        json.ForgetDeckCases();
        base.ShowEvent();
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        SetGlobal("resultVersion", resultVersion);
    }

    /// <summary>Loads a picture. Without a trophy file in the data folder, each built-in format has a painted trophy, and all others share the first.</summary>
    protected override async Task<Texture?> LoadTextureForKeyAsync(string key)
    {
        var picture = await base.LoadTextureForKeyAsync(key);
        if (picture is not null || !key.StartsWith(TrophyPrefix, StringComparison.Ordinal)) return picture;
        var index = TournamentFormats.BuiltIn().FindIndex(format => format.id == key[TrophyPrefix.Length..]);
        return await Program.instance.ScriptPictures.Sources.Asset($"Trophy{Math.Max(index, 0) + 1:000}_HD");
    }

    public sealed class Bridge(TournamentReactUI ui) : DeckLibraryBridge(ui)
    {
        public string ListFormatsJson() => TournamentJson.Formats(EntryDeck);

        public string GetTournamentJson() => ui.json.Tournament(TournamentSession.Active, isArchived: false);

        public string GetLastTournamentJson() => ui.json.Tournament(TournamentSession.Last, isArchived: true);

        public string GetLastResultJson() => TournamentJson.LastResult(TournamentSession.Active ?? TournamentSession.Last);

        public string GetEntryDeckJson()
        {
            var deck = SeatJson(EntryDeck);
            deck["hasArt"] = CharacterRegistry.HasArt((string?)deck["characterId"]);
            return Json.Compact(deck);
        }

        public void SetEntryDeck(string? group, string deckName)
        {
            SoloReactUI.WriteSeatPath(SoloReactUI.SeatPlayer, DeckKey.Of(group, deckName).ToString());
            ui.BumpData();
        }

        public bool RandomizeEntryDeck(string? group)
        {
            if (DrawDeck(group, EntryDeck) is not { } deck) return false;
            SetEntryDeck(deck.Group, deck.Name);
            return true;
        }

        public bool Enter(string formatId)
        {
            if (TournamentSession.Active is not null || TournamentSession.Create(formatId, EntryDeck) is null) return false;
            ui.json.ForgetDeckCases();
            ui.BumpData();
            return true;
        }

        public bool StartMatch()
        {
            var isUnderWay = TournamentSession.MatchInFlight && (!TcpHelper.canJoin || TcpHelper.Connected);
            return !isUnderWay && TournamentSession.StartNextMatch();
        }

        public void DropOut()
        {
            if (TournamentSession.Active is null) return;
            Program.instance.ui_.Confirm(
                Loc.Text("Drop Out"),
                Loc.Text("Dropping out deletes this tournament. It cannot be undone."),
                Loc.Text("OK"), Loc.Text("Cancel"), warning: true, onYes: () =>
                {
                    TournamentSession.Abandon();
                    ui.BumpData();
                });
        }

        public void AcknowledgeResults()
        {
            TournamentSession.ArchiveIfFinished();
            ui.BumpData();
        }
    }
}
