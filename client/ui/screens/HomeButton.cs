using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Leads straight to the main menu. It comes and goes with another element, by default the exit button.</summary>
public sealed class HomeButton : Component, IFlat
{
    public bool followExitChrome { get; set; } = true;

    /// <summary>What to follow when <see cref="followExitChrome"/> is false.</summary>
    public RectTransform? followTarget { get; set; }

    /// <summary>Asks first when there is unsaved work, and where a screen below is left for good.</summary>
    public static void GoHome()
    {
        var game = Program.instance;
        if (game.currentServant is not { } screen || screen == game.menu) return;
        if ((screen as IEditor ?? game.deckEditor) is { UnsavedName: not null } editor) // a deck is also left where its look is chosen or its hand tested
        {
            editor.AskToSave(then: GoHome);
            return;
        }
        if (game.servants.OfType<IStanding>().FirstOrDefault(each => each.IsStanding) is { } standing)
        {
            standing.LeaveFrom(then: GoHome);
            return;
        }
        Sounds.PlaySE("SE_MENU_CANCEL");
        if (game.currentSubServant is { } open) game.CloseSubServant(open);
        screen.returnAction = null;
        if (Program.exitOnReturn) Program.GameQuit();
        else Nav.ToMainMenu();
    }

    protected override void OnCreated() => Node.Get<Button>()!.Clicked.Add(_ => GoHome());

    protected override void OnLateFrame()
    {
        if ((followExitChrome ? Program.Current?.ui_.btnExit.Rect : followTarget) is not { } target) return;
        Rect!.AnchoredPosition = Rect.AnchoredPosition with { Y = target.AnchoredPosition.Y };
        var (group, isVisible) = (Node.GetOrAdd<CanvasGroup>(), target.Node.ActiveInTree);
        (group.Opacity, group.CatchesPointer, group.Interactable) = (isVisible ? 1 : 0, isVisible, isVisible);
    }
}
