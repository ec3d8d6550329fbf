using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.UI;

/// <summary>Says whose turn it is, which turn and which phase.</summary>
public sealed class TurnPlate : Component, IFlat
{
    private (int Turn, bool IsNear, DuelPhase Phase, string? Player) shown;

    public Label Owner { get; set; } = null!;

    public Label Phase { get; set; } = null!;

    /// <param name="turn">0 hides the plate.</param>
    /// <param name="player">The turn player's name, for those who only watch; null for a duelist.</param>
    public void Show(int turn, bool isNear, DuelPhase phase, string? player)
    {
        if (shown == (turn, isNear, phase, player)) return;
        shown = (turn, isNear, phase, player);
        Node.Get<CanvasGroup>()!.Opacity = turn > 0 ? 1 : 0;
        Owner.Text = player is not null ? InterString.Get("[?]的回合", player) : isNear ? InterString.Get("我方回合") : InterString.Get("对方回合");
        Node.Get<Shape>()!.Line = Owner.Tint = KelCoreUI.SideColor(isNear);
        Phase.Text = $"{InterString.Get("第[?]回合", $"{turn}")} · {NameOf(phase)}";
    }

    private static string NameOf(DuelPhase phase) => phase switch
    {
        DuelPhase.Draw => InterString.Get("抽卡阶段"),
        DuelPhase.Standby => InterString.Get("准备阶段"),
        DuelPhase.Main1 => InterString.Get("主要阶段1"),
        DuelPhase.Main2 => InterString.Get("主要阶段2"),
        DuelPhase.End => InterString.Get("结束阶段"),
        _ => InterString.Get("战斗阶段"),
    };
}
