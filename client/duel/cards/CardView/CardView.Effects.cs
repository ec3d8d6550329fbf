using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Animations in place: activation, negation, reveals, targeting, position icons, bounces and the hand shuffle.</content>
public sealed partial class CardView
{
    private const float SpotlightScale = 1.7f, RevealScale = 1.35f;

    /// <summary>The speed from which on the table no longer goes dark for each activated card, since it would flicker.</summary>
    private const float FlickeringSpeed = 2;

    private static readonly Vector3 StampCorner = new(2.6f, 0, 3.2f);

    private static readonly float[] bounceDutationsHuge = [0.4f, 0.2f, 0.133f, 0.133f, 0.067f, 0.067f];
    private static readonly float[] bounceDutationsSlight = [0.2f, 0.133f, 0.133f, 0.067f];

    /// <summary>Holds the card up over the dimmed table.</summary>
    public Task AnimationActivate(bool isRepeated = false)
    {
        Sounds.PlaySE("SE_CARDVIEW_01");
        return Spotlight(rise: 0.2, hold: isRepeated ? 0.2 : 0.7, (_, model) => Attach("fxp_bff_active_001", model.Offset, 1));
    }

    /// <summary>Holds the card up, and strikes it out while it turns gray.</summary>
    /// <param name="addition">Another effect that the card carries meanwhile.</param>
    /// <param name="additionalTime">How much longer the card is held for it.</param>
    public Task AnimationNegate(Node? addition = null, float additionalTime = 0)
    {
        Sounds.PlaySE("SE_EFFECT_INVALID");
        var hold = 0.7 + additionalTime;
        return Spotlight(rise: 0.1, hold, (sequence, model) =>
        {
            var graying = face!;
            Attach("fxp_bff_disable_001", model.Offset, 1);
            addition?.SetLayerOfAll(model.Node.Layer);
            addition?.SetParent(model.Offset.Node);
            sequence.Insert(0, Tween.Between(graying.Monochrome, 1, 0.1, gray => graying.Monochrome = gray));
            if (!card.Disabled) sequence.Insert(0.1 + hold, Tween.Between(1f, 0, 0.2, gray => graying.Monochrome = gray));
        });
    }

    /// <summary>Shows the card's face for a moment.</summary>
    /// <param name="delay">The wait for the cards that are revealed before it.</param>
    public Task AnimationConfirm(double delay) => Reveal(delay, "fxp_card_decide_001");

    public Task AnimationConfirmDeckTop(double delay) => Reveal(delay, "fxp_card_decide_deck_001");

    /// <summary>Stamps swords or a shield on the corner of the card, where they don't hide its picture.</summary>
    public void AnimationPosition()
    {
        var attacks = card.p.InPosition(CardPosition.Attack);
        Sounds.PlaySE(attacks ? "SE_DISP_ATTACK" : "SE_DISP_DEFENS", 0.6f);
        table.PlayEffect(attacks ? "FieldCardChangeIconAttack" : "FieldCardChangeIconDefense", table.PositionOf(card.p) + StampCorner, 1);
    }

    /// <summary>Flashes a frame around the card. One in a pile is lifted out for that long.</summary>
    public void AnimationTarget()
    {
        Sounds.PlaySE("SE_CEMETERY_CARD");
        if (parts is null)
        {
            CatchUp();
            Animate(static (sequence, _) => sequence.AppendPause(0.49)).Forget();
        }
        AttachOnTop("fxp_card_decide_001", 1);
    }

    /// <summary>Bounces when another card lands: the further away, the later.</summary>
    /// <param name="shakeLevel">0 none, 1 slight, 2 strong.</param>
    public void AnimationLandShake(GameCard landed, int shakeLevel)
    {
        if (shakeLevel is not (1 or 2) || landed == card || parts is null || inAnimation || !shown.IsOnField) return;
        var (steps, lift, tilt) = shakeLevel == 1 ? (bounceDutationsSlight, 3f, 10f) : (bounceDutationsHuge, 5f, 50f);
        var (root, rest) = (parts.Transform, RestPose.Position);
        var toward = (table.PositionOf(landed.p) - rest) with { Y = 0 };
        var axis = toward.Length() < 0.00001f ? Vector3.Zero : Vector3.Cross(Vector3.Normalize(toward), Vector3.UnitY);
        easing?.Kill();
        var bounce = new Sequence().For(parts.Node).AppendPause(Math.Max(0, toward.Length() - CardGeometry.ZoneSpacing) * 0.01);
        foreach (var seconds in steps)
        {
            var (height, angle) = (lift, float.DegreesToRadians(tilt));
            bounce.Append(Tween.Between(0f, 1f, seconds / 2, share => Raise(share * height, share * angle)).Repeated(2, yoyo: true));
            (lift, tilt) = (lift * 0.7f, tilt * -0.7f);
        }
        easing = bounce.OnKill(() => Raise(0, 0));

        void Raise(float height, float angle) =>
            (root.Position, root.Rotation) = (rest + new Vector3(0, height, 0), Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis, angle)));
    }

    /// <summary>Gathers face-down in the middle of the hand, and spreads out again as whatever card it then is.</summary>
    public void AnimationShuffle(float shuffleTime)
    {
        CatchUp();
        if (!shown.InLocation(CardLocation.Hand)) return;
        NotClickThis();
        Animate((sequence, model) =>
        {
            var rest = RestPose;
            var stacked = rest.Position with { X = 0, Y = rest.Position.Y + 0.15f * shown.sequence };
            var gathered = new CardPose(stacked, rest.Plane, rest.Scale, new(0, 0, 180));
            sequence.Append(model.MoveTo(gathered, shuffleTime));
            sequence.Append(Tween.Between(0f, 1f, shuffleTime, share => model.Set(CardPose.Lerp(gathered, RestPose, share))));
        }).Forget();
    }

    /// <summary>Presents the card through the overlay camera while the table is dimmed.</summary>
    private Task Spotlight(double rise, double hold, Action<Sequence, CardModel> decorate)
    {
        CatchUp();
        var cameras = table.Cameras;
        var overlay = cameras.cameraDuelOverlay3D;
        overlay.Angle = cameras.cameraMain.Angle;
        overlay.Use();
        if (Program.instance.TimeScale < FlickeringSpeed) cameras.BlackInOut(0, (float)rise, (float)hold - 0.1f, 0.3f);
        return Animate((sequence, model) =>
        {
            model.Node.SetLayerOfAll(GameLayers.Overlay3D);
            SequencePresent(sequence, model, SpotlightScale, rise, hold, 0.2);
            decorate(sequence, model);
        }, () =>
        {
            overlay.Release();
            model?.SetLayerOfAll(table.Node.Layer);
        });
    }

    private Task Reveal(double delay, string effect)
    {
        CatchUp();
        return Animate((sequence, model) =>
        {
            model.Node.Active = CardGeometry.ThisLocationShouldHaveModel(shown);
            sequence.AppendPause(delay).Append(() =>
            {
                model.Node.Active = true;
                Sounds.PlaySE("SE_CARDVIEW_02");
                Attach(effect, model.Offset, 1);
                table.NotifyRevealed(this);
            });
            SequencePresent(sequence, model, RevealScale, 0.15, 0.7, 0.15);
        });
    }

    private void SequencePresent(Sequence sequence, CardModel model, float scale, double rise, double hold, double fall)
    {
        NotClickThis();
        HideLabel();
        face!.ShowsThrough = false;
        var rest = shown.InLocation(Graves) ? InPile(shown) : RestPose;
        if (shown.InLocation(Graves)) model.Set(rest);
        var presented = rest.Presented(scale);
        sequence.Append(model.MoveTo(presented, rise, Ease.OutCubic));
        sequence.Append(model.Transform.MoveTo(presented.Position + Vector3.UnitY, hold).Eased(Ease.OutCubic));
        sequence.Append(model.MoveTo(rest, fall));
    }
}
