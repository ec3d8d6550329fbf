using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>The screen that lists all cut-ins and plays them in turn.</summary>
public sealed partial class CutinViewer : Servant
{
    [Contract] public const double CUTIN_PLAY_TIME = CutinPlayer.Seconds;

    private const int PlaysBetweenUnloads = 20;

    private CancellationTokenSource? cts;
    private bool randomBGMPlayed;

    /// <summary>Every card with a cut-in, in the default card order.</summary>
    public static List<Card> cards => Player.List.Cards;

    /// <summary>The codes with a cut-in of the edition.</summary>
    public static List<int> codes => Player.List.Codes;

    /// <summary>The codes that have only a custom one.</summary>
    [Contract] public static List<int> codes2 => Player.List.CustomCodes;

    public static bool playing => Player.IsPlaying;

    public override float BlackAlpha => 0.6f;

    public bool IsAutoPlaying => cts is not null;

    private CutinViewerUI? View => GetUI<CutinViewerUI>();

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
        var player = Player;
        DataFolder.Current.GameData.Traits.HasCutin = code => player.List.Has(code);
        SystemEvent.OnLanguageChange += LoadCutins;
        Destroyed.Register(() => SystemEvent.OnLanguageChange -= LoadCutins);
    }

    public void LoadCutins()
    {
        Player.InvalidateList();
        View?.Print("");
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        UserInput.SetMoveRepeatSpeed(2);
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        StopAutoPlay();
        base.ApplyHideArrangement(nextDepth);
        UserInput.SetMoveRepeatSpeed(1);
        if (randomBGMPlayed) AudioManager.PlayMenuBGM();
        randomBGMPlayed = false;
    }

    public override void AfterHidingEvent() => Game.UnloadUnusedAssets();

    public override void PerFrameFunction()
    {
        base.PerFrameFunction();
        if (!NeedResponseInput() || IsAutoPlaying) return;
        if (UserInput.WasGamepadButtonWestPressed) View?.FocusOnInputField();
        if (UserInput.WasGamepadButtonNorthPressed) AutoPlay();
    }

    /// <summary>While all are played, there is nothing for keys and pad to choose.</summary>
    public override void Select(bool forced)
    {
        if (!IsAutoPlaying) base.Select(forced);
    }

    /// <summary>Handles Back, which only stops auto play if that is on. The current cut-in plays out.</summary>
    public override void OnReturn()
    {
        if (returnAction is not null || inTransition) return;
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (IsAutoPlaying) StopAutoPlay();
        else OnExit();
    }

    /// <summary>Plays every cut-in in turn, with the view out of the way.</summary>
    public void AutoPlay()
    {
        if (IsAutoPlaying || !showing) return;
        cts = new CancellationTokenSource();
        PlayAll(cts.Token).Forget();
    }

    private async Task PlayAll(CancellationToken token)
    {
        try
        {
            await Frame.While(() => playing, token);
            AudioManager.PlayRandomKeyCardBGM();
            randomBGMPlayed = true;
            ShowList(false);
            foreach (var (index, card) in cards.Index().TakeWhile(_ => !token.IsCancellationRequested))
            {
                if (index + 1 < cards.Count) CacheCutin(cards[index + 1].Id).Forget();
                try { await Play(card.Id, 0); }
                catch (Exception damaged) when (damaged is IOException or InvalidDataException)
                {
                    Log.Warn($"The cut-in of {card.Id} is left out: {damaged.Message}");
                }
                if ((index + 1) % PlaysBetweenUnloads == 0) Game.UnloadUnusedAssets();
            }
        }
        finally
        {
            if (!token.IsCancellationRequested && this.Alive()) StopAutoPlay();
        }
    }

    private void StopAutoPlay()
    {
        if (cts is null) return;
        cts.Cancel();
        cts.Dispose();
        cts = null;
        ShowList(true);
    }

    private void ShowList(bool isShown)
    {
        servantUI?.ResetUI(); // or the list, which may still be fading in, would come over the cut-ins
        if (servantUI?.CG is { } group) (group.Opacity, group.CatchesPointer) = (isShown ? 1 : 0, isShown);
        if (!isShown) Game.ui_.HideExitButton(TransitionTime);
        else if (showing) Game.ui_.ShowExitButton(TransitionTime);
        if (!isShown) Game.Tree.Events.Focus.Select(null); // or keys and pad would go on in the list that nobody sees
        else if (NeedResponseInput()) Select(forced: false);
    }
}
