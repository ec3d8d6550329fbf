using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Rules.Messages;

namespace Corvane3.UI;

/// <summary>Asks before a turn ends too early. It also leads to the other phases that can be entered.</summary>
public sealed class PopupDuelPhase : PopupDuel
{
    public Button battle { get; set; } = null!;

    public Button main2 { get; set; } = null!;

    public Button end { get; set; } = null!;

    public Button cancel { get; set; } = null!;

    [NotCopied]
    public IReadOnlyList<DuelPhase> Phases { get; set; } = [];

    /// <summary>The phase whose button is gold, and pressed by Enter. Without one, that is the button that stays in this phase.</summary>
    public DuelPhase? Suggested { get; set; }

    public override bool HidesPhasePlate => true;

    /// <summary>The answer that enters a phase. That for the end phase depends on the prompt.</summary>
    public static int AnswerFor(DuelPhase phase, GameMessage prompt) => phase switch
    {
        DuelPhase.BattleStart => (int)IdleCommand.EnterBattlePhase,
        DuelPhase.Main2 => (int)BattleCommand.EnterMainPhase2,
        _ => prompt == GameMessage.SelectBattleCmd ? (int)BattleCommand.EndTurn : (int)IdleCommand.EndTurn,
    };

    public override void InitializeSelections()
    {
        foreach (var (phase, button) in new[] { (DuelPhase.BattleStart, battle), (DuelPhase.Main2, main2), (DuelPhase.End, end) })
        {
            button.Node.Active = Phases.Contains(phase);
            button.Clicked.Add(_ => SendReturn(AnswerFor(phase, Session.currentMessage)));
            if (phase == Suggested) defaultSelect = button;
        }
        defaultSelect ??= cancel;
        var brass = main2.Node.Active ? main2 : battle;
        if (defaultSelect != brass) ButtonLook.Swap(brass.Node, defaultSelect.Node);
        base.InitializeSelections();
        MakeRoomForTitle();
        Sounds.PlaySE("SE_PHASE_WINDOW_OPEN");
    }

    public override void Hide()
    {
        if (!IsClosing) Sounds.PlaySE("SE_PHASE_WINDOW_CLOSE");
        base.Hide();
    }
}
