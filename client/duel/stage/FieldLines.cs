using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Duel;

/// <summary>The arcs of light over the table: attack arrow, equip line and target lines.</summary>
internal sealed class FieldLines(DuelStage stage)
{
    private static readonly float[] TargetHeights = [1, 5, 9, 11, 12, 11, 9, 5, 1];
    private static readonly float[] EquipHeights = [1, 1.5f, 2, 2.5f, 2.8f, 2.5f, 2, 1.5f, 1];
    private static readonly float[] AttackHeights = [5, 5.8f, 6.3f, 6.5f, 6.5f, 6.5f, 6.3f, 5.8f, 5];

    private readonly List<Node> targetLines = [];
    private Node? attackLine, equipLine;

    /// <summary>Targets outside the monster and spell zones get no line. Earlier lines stay.</summary>
    public void ShowTargets(Vector3 start, IEnumerable<GameCard> targets)
    {
        foreach (var target in targets.Where(target => target.p.IsOnField))
        {
            Node? line = null;
            Show(ref line, "fxp_target_arrow_001", start, CardGeometry.GetCardPosition(target.p, stage.Session.Setup.MasterRule), TargetHeights);
            if (line is not null) targetLines.Add(line);
        }
    }

    public void HideTargets()
    {
        foreach (var line in targetLines) line.Destroy();
        targetLines.Clear();
    }

    public void ShowEquip(Vector3 start, Vector3 end) => Show(ref equipLine, "fxp_equip_arrow_001", start, end, EquipHeights);

    public void HideEquip() => Hide(equipLine);

    public void ShowAttack(Vector3 attacker, Vector3 target) => Show(ref attackLine, "fxp_atk_select_arrow_001", attacker, target, AttackHeights);

    public void HideAttack() => Hide(attackLine);

    private static void Hide(Node? line)
    {
        if (line.Alive()) line.Active = false;
    }

    private void Show(ref Node? line, string template, Vector3 start, Vector3 end, float[] heights)
    {
        if (!stage.Root.Alive()) return;
        line ??= stage.Make(template);
        line.Active = true;
        var points = heights.Select((height, k) => Vector3.Lerp(start, end, k / (heights.Length - 1f)) with { Y = height }).ToList();
        foreach (var ribbon in line.GetInChildren<Ribbon>()) ribbon.Points = points;
    }
}
