using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Layout;
using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The deck editor screen: which deck is edited and why, what outlives its view, and the way out.</summary>
public sealed partial class DeckEditor : Servant, IEditor
{
    private const float RepeatSpeed = 0.8f, WideAspect = 1.7777778f, NarrowAspect = 1.5f;

    private Condition mode;
    private Deck? deck;
    private string name = "", onlineId = "";
    private string? restoring;
    private bool isFromLocal, isLeaving;
    private List<int> history = [];
    private CardInfoType infoType = CardInfoType.Detail;

    public enum Condition { EditDeck, OnlineDeck, ReplayDeck, ChangeSide }

    public enum CardInfoType { None, Detail, Pool, Vexillum }

    public static Condition condition => Game.deckEditor.mode;

    /// <summary>The cards as last saved, with the cosmetics under edit. Null until an online deck has been fetched.</summary>
    public static Deck? Deck { get => Game.deckEditor.deck; internal set => Game.deckEditor.deck = value; }

    /// <summary>"group/name" for a deck of the library.</summary>
    public static string DeckName { get => Game.deckEditor.name; internal set => Game.deckEditor.name = value; }

    /// <summary>The deck is a file of the library, or has been saved as one.</summary>
    public static bool DeckIsFromLocal { get => Game.deckEditor.isFromLocal; internal set => Game.deckEditor.isFromLocal = value; }

    /// <summary>Set before the editor is opened on an online deck.</summary>
    public static string onlineDeckID { get => Game.deckEditor.onlineId; set => Game.deckEditor.onlineId = value; }

    /// <summary>The codes of the collection's history tab, newest first.</summary>
    public static List<int> historyCards => Game.deckEditor.history;

    public static CardInfoType cardInfoType => Game.deckEditor.infoType;

    public static bool UseMobileLayout => PropertyOverrider.NeedMobileLayout();

    public CollectionQuery Query { get; } = new();

    public DeckEditorUI? View => GetUI<DeckEditorUI>();

    /// <summary>The deck is only looked at, and cannot be saved under its name.</summary>
    public bool IsViewOnly { get; private set; }

    public bool HasUnsavedChanges => isFromLocal && View?.DeckView.GetDirty() == true;

    public string? UnsavedName => HasUnsavedChanges ? Loc.DeckTitle(View!.DeckView.Draft!.Name) : null;

    public string? UnsavedFile => HasUnsavedChanges ? View!.DeckView.Draft!.FilePath : null;

    public override int Depth => 6;

    public override bool NeedExitButton => false;

    public override float TransitionTime => 0.6f;

    /// <summary>From a room or a list of replays, players come here for a look at a deck, and go back.</summary>
    protected override bool IsStartingPlace => mode == Condition.EditDeck && Game.deckSelector.condition == DeckSelector.Condition.ForEdit;

    protected override bool IsUncovered => !isLeaving && !RoomServant.FromHandTest && base.IsUncovered;

    /// <summary>The screen is too narrow for all three panels.</summary>
    internal static bool IsNarrow => !UseMobileLayout && Game.Tree.ScreenSize.X / Game.Tree.ScreenSize.Y < NarrowAspect;

    /// <summary>Returns the value of <see cref="GetCanvasMatch"/>, but 1 without the third panel, since nothing has to shrink then.</summary>
    internal static float EditorMatch => IsNarrow ? 1 : GetCanvasMatch();

    /// <summary>The canvas follows the height on screens wider than 16:9, else the width, so that all three panels fit.</summary>
    public static float GetCanvasMatch() => Game.Tree.ScreenSize.X / Game.Tree.ScreenSize.Y > WideAspect ? 1 : 0;

    /// <summary>Opens a deck of the library and makes it the deck in use. On false the player has been told why.</summary>
    public bool Edit(DeckKey key)
    {
        if (key.Exists) Config.SetConfigDeck(key.ToString(), needCheck: false);
        Open(Condition.EditDeck, key.ToString(), Read(key));
        Game.ShiftToServant(this);
        return showing;
    }

    /// <summary>Sets the mode and the deck before the editor is shown. <see cref="Condition.EditDeck"/> reads the deck in use.</summary>
    public void SwitchCondition(Condition purpose, string deckName = "", Deck? given = null)
    {
        var inUse = DeckKey.InUse;
        if (purpose == Condition.EditDeck) Open(purpose, inUse.ToString(), Read(inUse));
        else if (purpose == Condition.ChangeSide) Open(purpose, inUse.ToString(), TcpHelper.deck);
        else Open(purpose, deckName, purpose == Condition.ReplayDeck ? given : null);
    }

    /// <summary>Sets a deck that is shown, but neither changed nor saved.</summary>
    public void SwitchToView(string deckName, Deck? given) => Open(Condition.ReplayDeck, deckName, given, isViewOnly: true);

    public override bool CanOpen()
    {
        if (deck is not null || mode == Condition.OnlineDeck) return true;
        Notify.Warn(DeckKey.Parse(name).Exists ? Loc.Text("That deck could not be read.") : Loc.Text("That deck no longer exists."));
        return false;
    }

    public override bool Launch(LaunchArguments given) => Edit(DeckKey.Parse(given.Deck));

    public void SetCardInfoType(CardInfoType type)
    {
        infoType = type;
        Sounds.PlaySE("SE_MENU_SELECT_01");
        View?.ApplyCardInfoType();
    }

    public override void Initialize()
    {
        SystemEvent.OnResolutionChange += ChangeCanvasMatch;
        DataFolder.Current.GameData.Decks.Moved += FollowFile;
        DataFolder.Current.GameData.Decks.IsOpen = key => isFromLocal && (showing || View is not null) && DeckKey.Parse(name) == key;
        returnServant = Game.deckSelector;
        base.Initialize();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        isLeaving = false;
        base.ApplyShowArrangement(preDepth);
        AudioManager.PlayBGM("BGM_DECK");
        UserInput.SetMoveRepeatSpeed(RepeatSpeed);
    }

    public override void AfterShowingEvent()
    {
        base.AfterShowingEvent();
        if (!Game.Link.PlaysAgain) return;
        Game.Link.PlaysAgain = false;
        View?.OnHandTest();
    }

    public override void AfterHidingEvent() => Game.UnloadUnusedAssets();

    public override void ApplyHideArrangement(int nextDepth)
    {
        base.ApplyHideArrangement(nextDepth);
        AudioManager.PlayMenuBGM();
        UserInput.SetMoveRepeatSpeed(1);
    }

    /// <summary>Asks before changes are lost. There is no way back from side-decking: the server waits for the deck.</summary>
    public override void OnReturn()
    {
        if (mode == Condition.ChangeSide || isLeaving) return;
        if (HasUnsavedChanges) AskToSave(OnExit);
        else base.OnReturn();
    }

    public void AskToSave(Action then) =>
        Game.ui_.Confirm(Loc.Text("Deck Not Saved"), Loc.Text("You have changed this deck. Save it?"), Loc.Text("Save"), Loc.Text("Don't Save"),
            onYes: () => View?.Save(then),
            onNo: () =>
            {
                View?.ResetDeck(); // the player may stay after all, and has to see what is saved
                then();
            },
            stay: Loc.Text("Cancel"));

    public string Keep() => View!.DeckView.Draft!.Keep();

    public void Restore(string kept)
    {
        restoring = kept;
        var key = DeckDraft.KeyOf(kept);
        Open(Condition.EditDeck, key.ToString(), Read(key) ?? new Deck());
        Game.ShiftToServant(this);
    }

    /// <summary>The unsaved work that the view is to show once over the stored deck.</summary>
    internal string? TakeRestoring()
    {
        var kept = restoring;
        restoring = null;
        return kept;
    }

    /// <summary>Takes no more input, and leaves after the given time.</summary>
    [Contract] public void CallExitIn(float seconds) => CallExitIn(seconds, OnExit);

    internal void CallExitIn(float seconds, Action exit)
    {
        isLeaving = true;
        Tween.Wait(seconds).For(this).OnRealTime().OnComplete(() =>
        {
            if (!showing || !isLeaving) return;
            isLeaving = false;
            exit();
        });
    }

    protected override void OnDestroyed()
    {
        SystemEvent.OnResolutionChange -= ChangeCanvasMatch;
        base.OnDestroyed();
    }

    private static Deck? Read(DeckKey key)
    {
        if (DeckStore.TryRead(key) is not { } read) return null;
        try
        {
            ZdkIdHelper.NormalizeZdkFile(DeckStore.DeckPath(key.Group, key.Name));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The old card codes in the deck {key} cannot be rewritten: {failure.Message}");
        }
        return read;
    }

    private void Open(Condition purpose, string deckName, Deck? opened, bool isViewOnly = false)
    {
        if (HasUnsavedChanges) View!.DeckView.Draft!.SaveApart(); // a room has called the player away, or has ended while the look was chosen
        IsViewOnly = isViewOnly;
        mode = purpose;
        name = deckName;
        deck = opened;
        isFromLocal = purpose == Condition.EditDeck;
        history = purpose == Condition.ChangeSide ? KelCore.sideReference.Main : [];
        returnServant = purpose switch
        {
            Condition.EditDeck => Game.deckSelector,
            Condition.OnlineDeck => Game.onlineDeckViewer,
            Condition.ReplayDeck => Game.replay,
            _ => returnServant,
        };
        if (showing) View?.Load();
        else View?.Node.DestroyNow(); // at the end of the frame would be too late: the screen may be shown before
    }

    private void ChangeCanvasMatch()
    {
        if (!showing) return;
        Game.ui_.SetCanvasMatch(EditorMatch, 0);
        View?.FitToScreen();
    }

    private void FollowFile(DeckKey from, DeckKey to)
    {
        if (!isFromLocal || DeckKey.Parse(name) != from) return;
        name = to.ToString();
        View?.DeckView.Draft?.FollowFile(to); // the view also lives through a hand test
        if (showing) Notify.Done(Loc.Text("The cloud sync renamed this deck to “[?]”.", Loc.DeckTitle(to.Name)));
    }
}
