using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A duelist's face, name and life points.</summary>
public sealed class PlayerPlate : Component, IFlat
{
    public const int MaxLifePoints = 99999999;

    /// <summary>How long a change is shown until it has been counted.</summary>
    public const double ChangeSeconds = PopSeconds + HoldSeconds + FlightSeconds + CountSeconds;

    private const double PopSeconds = 0.1, HoldSeconds = 0.6, FlightSeconds = 0.4, CountSeconds = 1.2;
    private const float StartHeight = 300;
    private readonly List<Node> floating = [];
    private Tween? count;
    private int shownLife, lastSent, lastArrived;

    public Picture Avatar { get; set; } = null!;

    /// <summary>Stands around a picture that has no frame.</summary>
    public Node Ring { get; set; } = null!;

    public Label NameText { get; set; } = null!;

    public Label LifeText { get; set; } = null!;

    /// <summary>How many duels of the match this side has won.</summary>
    public Label WinsText { get; set; } = null!;

    /// <summary>Lit during this side's turn.</summary>
    public Node TurnLight { get; set; } = null!;

    /// <summary>A change is on its way here, or is counted.</summary>
    public bool IsChanging => floating.Count > 0 || count is { IsActive: true };

    public static string FormatLifePoints(int value) => $"{Math.Clamp(value, 0, MaxLifePoints)}";

    public void SetFace(Sprite? face, Material? frame)
    {
        (Avatar.Node.Active, Ring.Active) = (face is not null, frame is null);
        (Avatar.Sprite, Avatar.Material) = (face, frame);
    }

    public void ShowWins(int wins) => WinsText.Text = wins > 0 ? $"★{wins}" : "";

    /// <summary>Shows a value at once, and drops the changes that are under way.</summary>
    public void SetLife(int life)
    {
        Tween.KillTarget(this);
        count?.Kill();
        foreach (var number in floating) number.Destroy();
        floating.Clear();
        (LifeText.Tint, LifeText.Rect!.Scale) = (Node.Theme.Color("ivory"), Vector3.One);
        ShowLife(life);
    }

    /// <summary>The change pops up on the player's half of the table and flies here; then the life points count to <paramref name="life"/>.</summary>
    public Sequence AnimateChange(int change, int life, bool isNear, Node layer)
    {
        var order = ++lastSent;
        var color = Node.Theme.Color(change > 0 ? "lifeRecover" : "lifeDamage");
        var number = MakeNumber(change, color, layer);
        var rect = number.Rect!;
        rect.AnchoredPosition = new Vector2(0, isNear ? -StartHeight : StartHeight);
        var target = LifeText.Rect!.ToScreen(LifeText.Rect.Area.Center) is { } pixel ? layer.Rect!.FromScreen(pixel) : null;
        var sound = $"SE_LP_{(change > 0 ? "RECOVERY" : "COUNT")}_{(isNear ? "PLAYER" : "RIVAL")}";
        return Paced(life)
            .Append(rect.ScaleTo(Vector3.One, PopSeconds))
            .AppendPause(HoldSeconds)
            .Append(rect.AnchoredTo(target ?? rect.AnchoredPosition, FlightSeconds).Eased(Ease.InOutCubic))
            .Join(rect.ScaleTo(new Vector3(1 / 3f), FlightSeconds))
            .Append(() =>
            {
                floating.Remove(number.Node);
                number.Node.Destroy();
                Sounds.PlaySE(sound);
                if (order < lastArrived) return; // the last blow flies past what the slow motion holds back
                lastArrived = order;
                CountTo(life, color);
            })
            .AppendPause(CountSeconds)
            .For(this);
    }

    /// <summary>The last life points fall at the usual pace while the table shows the blow in slow motion.</summary>
    private static Sequence Paced(int life) => life > 0 ? new Sequence() : new Sequence().OnRealTime();

    private Label MakeNumber(int change, Rgba color, Node layer)
    {
        var number = layer.AddView("duel/hud/LifeChange").Get<Label>()!;
        (number.Text, number.Tint) = ($"{(change > 0 ? '+' : '−')}{Math.Abs((long)change)}", color);
        number.Rect!.Scale = Vector3.Zero;
        floating.Add(number.Node);
        return number;
    }

    /// <summary>Counts on from what is shown, so that changes that overlap never jump back.</summary>
    private void CountTo(int life, Rgba color)
    {
        count?.Kill();
        var (from, to) = (shownLife, Math.Clamp(life, 0, MaxLifePoints));
        count = Paced(life)
            .Append(Tween.Between(0f, 1f, CountSeconds, share => ShowLife((int)Math.Round(from + (to - from) * (double)share))))
            .Insert(0, LifeText.TintTo(color, 0.1))
            .Insert(0, LifeText.Rect!.ScaleTo(new Vector3(1.2f, 1.2f, 1), 0.2))
            .Insert(CountSeconds - 0.2, LifeText.TintTo(Node.Theme.Color("ivory"), 0.2))
            .Insert(CountSeconds - 0.2, LifeText.Rect!.ScaleTo(Vector3.One, 0.2))
            .For(LifeText);
    }

    private void ShowLife(int life)
    {
        shownLife = Math.Clamp(life, 0, MaxLifePoints);
        LifeText.Text = FormatLifePoints(life);
    }
}
