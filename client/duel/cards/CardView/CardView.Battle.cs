using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>The lunge of an attacking monster.</content>
public sealed partial class CardView
{
    private const double HitPause = 0.3, ReturnSeconds = 0.3;

    /// <summary>Swings back, strikes and returns. The label is gone meanwhile: it would lie over an empty zone.</summary>
    /// <param name="target">Null for a direct attack.</param>
    /// <param name="onHit">Called at the moment of the hit.</param>
    public Task AttackAsync(GameCard? target, Action? onHit = null)
    {
        CatchUp();
        var style = AttackStyle.Of(card, target);
        var isOwn = shown.InMyControl();
        var aim = AimAt(target);
        var cameras = table.Cameras;
        var camera = cameras.cameraMain.Transform;
        var cameraRest = camera.Position;
        return Animate((sequence, model) =>
        {
            var (plane, rest) = (model.Plane, RestPose);
            var way = aim - rest.Position;
            var (back, swing, strike, pitch, roll) = style.IsStrong ? (0.4f, 0.5, 0.15, 45, 30) : (0.3f, 0.3, 0.1, 0, 20);
            label?.Hide();
            Sounds.PlaySE(style.SwingSound);
            sequence.Append(plane.MoveTo((-back * way) with { Y = 10 }, swing).Eased(Ease.InOutCubic));
            sequence.Join(plane.TurnTo(Heading(way, new(pitch, 0, way.X >= 0 ? -roll : roll)), swing).Eased(Ease.InOutCubic));
            sequence.Append(() => Attach(style.Trail, plane, (float)(strike + HitPause)));
            sequence.Append(plane.MoveTo(0.8f * way + new Vector3(0, 4, 0), strike).Eased(Ease.InSine))
                .Join(plane.TurnTo(Heading(way, Vector3.Zero), strike).Eased(Ease.InSine));
            if (target is null) sequence.Join(camera.MoveTo(cameraRest + new Vector3(0, 0, isOwn ? 5 : -5), strike));
            sequence.Append(() =>
            {
                cameras.ShakeCamera(style.IsStrong);
                table.PlayEffect(style.Hit, aim + new Vector3(0, 5, 0), 1.5f);
                Sounds.PlaySE(style.HitSound);
                onHit?.Invoke();
            });
            sequence.AppendPause(HitPause);
            sequence.Append(plane.MoveTo(Vector3.Zero, ReturnSeconds).Eased(Ease.InQuad)).Join(plane.TurnTo(rest.Plane, ReturnSeconds).Eased(Ease.InQuad));
            if (target is null) sequence.Join(camera.MoveTo(cameraRest, ReturnSeconds));
        }, () => camera.Position = cameraRest);
    }
}
