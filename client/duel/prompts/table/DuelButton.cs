using System.Numerics;
using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A floating button for one action: an icon above its name. It starts hidden.</summary>
public sealed class DuelButton : Component, IFlat
{
    public const float transitionTime = 0.1f;

    private DuelAction action = null!;

    public Picture icon { get; set; } = null!;

    public Label text { get; set; } = null!;

    [NotCopied]
    public string hint { get => text.Text; set => text.Text = value; }

    public ButtonType type => action.Type;

    public bool IsGood => action.IsGood;

    public bool showing { get; private set; }

    public static DuelButton Create(Node layer, DuelAction action)
    {
        var button = layer.AddView("duel/prompts/DuelButton").Get<DuelButton>()!;
        (button.action, button.hint, button.Node.Name) = (action, action.Hint, $"Action{action.Type}");
        var sprites = SpritesOf(action, TextureManager.container);
        button.icon.Sprite = sprites[0];
        button.Node.Get<Button>()!.Sprites = new ControlSprites { Highlighted = sprites[1], Pressed = sprites[2], Disabled = sprites[3] };
        return button;
    }

    public static string HintOf(ButtonType type) => type switch
    {
        ButtonType.Select => Loc.Text("Choose"),
        ButtonType.Decide => Loc.Text("OK"),
        ButtonType.Cancel => Loc.Text("Cancel"),
        ButtonType.Activate => Loc.Text("Activate Effect"),
        ButtonType.SetPendulum => Loc.Text("Activate as Scale"),
        ButtonType.Battle => Loc.Text("Attack"),
        ButtonType.ToAttackPosition => Loc.Text("To Attack"),
        ButtonType.ToDefensePosition => Loc.Text("To Defense"),
        ButtonType.SpSummon => Loc.Text("Special Summon"),
        ButtonType.Summon => Loc.Text("Normal Summon"),
        ButtonType.PenSummon => Loc.Text("Pendulum Summon"),
        _ => Loc.Text("Set"),
    };

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public void SetShown(bool isShown)
    {
        if (isShown == showing) return;
        showing = isShown;
        Tween.KillTarget(Transform);
        if (isShown) (Node.Active, Transform.Scale) = (true, new Vector3(0.5f, 0.5f, 1));
        Transform.ScaleTo(isShown ? Vector3.One : Vector3.UnitZ, transitionTime).OnRealTime().OnComplete(() => Node.Active = isShown);
    }

    public void OnClick()
    {
        if (!showing) return;
        Sounds.PlaySE("SE_DUEL_DECIDE");
        action.Run();
    }

    private static Sprite[] SpritesOf(DuelAction action, TextureContainer icons) => action.Type switch
    {
        ButtonType.Activate when !action.IsGood => icons.plainActivate,
        ButtonType.SpSummon when !action.IsGood => icons.plainSpSummon,
        ButtonType.PenSummon when !action.IsGood => icons.plainPenSummon,
        ButtonType.Summon when !action.IsGood => icons.plainSummon,
        ButtonType.SetSpell when !action.IsGood => icons.plainSetSpell,
        ButtonType.SetMonster when !action.IsGood => icons.plainSetMonster,
        ButtonType.Select => icons.select,
        ButtonType.Decide => icons.decide,
        ButtonType.Cancel => icons.cancel,
        ButtonType.Activate => icons.activate,
        ButtonType.SetPendulum => icons.setPendulum,
        ButtonType.Battle => icons.battle,
        ButtonType.ToAttackPosition => icons.toAttack,
        ButtonType.ToDefensePosition => icons.toDefense,
        ButtonType.SpSummon => icons.spSummon,
        ButtonType.Summon => icons.summon,
        ButtonType.PenSummon => icons.penSummon,
        ButtonType.SetSpell => icons.setSpell,
        _ => icons.setMonster,
    };
}
