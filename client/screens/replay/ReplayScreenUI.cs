using System.Numerics;
using Corvane3;
using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.Rules;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Replays;
using Kestrel.UI;

namespace Kestrel.Screens;

/// <summary>The replay screen's main view: every replay with its result, and the chosen one's players, decks and opening hands.</summary>
public sealed class ReplayScreenUI : ListViewUI
{
    private readonly Dictionary<ReplayVersion, int[][]?> handCache = [];
    private List<ReplayInfo> replays = [];
    private CancellationTokenSource? scanCancel;
    private ManagedEngine? engine;

    /// <summary>How often cards and scripts had been loaded when the <see cref="handCache"/> was begun.</summary>
    private int dealtAfter;

    public ReplayInfo? Selected => replays.ElementAtOrDefault(selectedIndex);

    public override bool IsLoadingPictures => base.IsLoadingPictures || Selected is { } info && !handCache.ContainsKey(info.Version);

    protected override Vector2 RowSize => new(880, 190);

    private static ReplayLibrary Library => Game.replay.Library;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        var library = Library;
        library.Updated += OnReplayScanned;
        Destroyed.Register(() =>
        {
            library.Updated -= OnReplayScanned;
            scanCancel?.Cancel();
            engine?.Dispose();
        });
    }

    public override void ShowEvent()
    {
        base.ShowEvent();
        var loads = DataFolder.Current.GameData.Files.Loads;
        if (loads != dealtAfter) handCache.Clear(); // the pack with their cards may be there by now
        dealtAfter = loads;
        Print();
    }

    public override void AfterHideEvent() => scanCancel?.Cancel();

    public void Print()
    {
        scanCancel?.Cancel();
        replays = Library.List();
        Element<Label>("TextCount").Text = $"{replays.Count}";
        PrintRows(replays.Count, replays.FindIndex(info => info.filePath == Game.replay.Chosen));
        scanCancel = new CancellationTokenSource();
        Library.ScanAllAsync(replays, scanCancel.Token).Forget();
    }

    public override void OnPlay()
    {
        if (Selected is { } info && Game.replay.showing) Game.replay.Playback.Play(info, godView: true);
    }

    public void OnOpenDeck(int seat)
    {
        if (Selected is { } info && info.HasDeck(seat)) Game.replay.OpenDeck(info, ReplayRowItem.NameOf(info, seat), info.main[seat], info.extra[seat]);
    }

    protected override void Refresh(ListRow row) => ((ReplayRowItem)row).Bind(replays[row.index]);

    protected override void ShowDetails(int index)
    {
        Game.replay.Chosen = replays[index].filePath;
        ShowSeats(replays[index]);
    }

    private void ShowSeats(ReplayInfo info)
    {
        for (var seat = 0; seat < 2; seat++) Seat(seat).Show(info);
        if (handCache.TryGetValue(info.Version, out var hands)) FillHands(hands);
        else DealHands(info).Forget();
    }

    private ReplaySeatPanel Seat(int seat) => Element<ReplaySeatPanel>($"Seat{seat}");

    private void OnReplayScanned(ReplayInfo info)
    {
        var index = replays.FindIndex(listed => listed.Version == info.Version);
        if (index < 0) return;
        replays[index] = info;
        if (!info.HasDeck(0) || !info.HasDeck(1)) handCache[info.Version] = null;
        RefreshRow(index);
        if (index == selectedIndex) ShowSeats(info);
    }

    /// <summary>Waits a frame, so that rows that are only passed on the way down cost nothing.</summary>
    private async Task DealHands(ReplayInfo info)
    {
        await Frame.Next(owner: this);
        if (info != Selected || !info.scanned || Game.kelcore.showing) return;
        FillHands(handCache[info.Version] = ReplayHands.Deal(engine ??= CardRules.Current(), info));
    }

    private void FillHands(int[][]? hands)
    {
        if (hands is null) return;
        for (var seat = 0; seat < 2; seat++) Seat(seat).ShowHand(hands[seat]);
    }
}
