using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>The staged attack with which a legendary monster ends a duel.</content>
public sealed partial class CardView
{
    private const double FinalReturnSeconds = 0.5, CameraReturnSeconds = 0.2;
    private const float MissileSeconds = 0.3f, FinalAttackScale = 1.4f;

    /// <summary>Plays above the dimmed table. However it ends, the card is at rest and the cameras are given back.</summary>
    /// <param name="target">Null for a direct attack.</param>
    public Task FinalAttackAsync(FinalAttackRow attack, GameCard? target, Action onHit)
    {
        CatchUp();
        var (cameras, aim, back) = (table.Cameras, AimAt(target), shown.InMyControl() ? -1 : 1);
        var (camera, cameraRest) = (cameras.cameraMain.Transform, CameraManager.mainCameraDefaultPosition);
        var effects = new Node("Final attack", table.Node);
        var (sound, returnAt) = ($"SE_MONSTERATTACK_{attack.Look.ToUpperInvariant()}", attack.HitAt + attack.Hold);
        Node? aura = null;
        cameras.Duel3DOverlayStickWithMain(true);
        cameras.cameraDuelOverlay3D.Use();
        cameras.BlackInOut(0, 0.3f, attack.HitAt - 0.3f, 0.3f);
        return Animate((sequence, model) =>
        {
            var (plane, rest) = (model.Plane, RestPose);
            var (rise, dive) = (InView(rest.Position, attack.Rise, back), InView(rest.Position, attack.Dive, back));
            var way = aim - rest.Position - dive;
            HideLabel();
            model.Node.SetLayerOfAll(GameLayers.Overlay3D);
            aura = Attach($"FinalAttack{attack.Look}CardSet", model.Offset);
            if (back > 0) aura.Transform.Angles = new(0, 180, 0);
            Sounds.PlaySE($"{sound}_01");
            Swing(0, rise, Heading(way, attack.RiseAngles * new Vector3(1, 1, AnglesAlong(way).Y > 0 ? -1 : 1)), attack.RiseSeconds, Ease.InOutCubic);
            sequence.Insert(0, plane.ScaleTo(FinalAttackScale, attack.RiseSeconds)).Insert(returnAt, plane.ScaleTo(1, FinalReturnSeconds));
            Swing(attack.RiseSeconds, dive, Heading(way, attack.DiveAngles), attack.DiveSeconds, attack.DiveEase);
            sequence.Insert(attack.ShotAt, () => Fire(attack.Shot, Spawn("Shot", aim), rest.Position + dive, aim));
            sequence.Insert(attack.PushAt, camera.MoveTo(cameraRest + new Vector3(0, 3, -8 * back), attack.PushSeconds));
            sequence.Insert(attack.HitAt, () =>
            {
                Spawn("Hit", aim);
                Sounds.PlaySE($"{sound}_02");
                cameras.ShakeCamera(heavy: true);
                onHit();
            });
            Swing(returnAt, Vector3.Zero, rest.Plane, FinalReturnSeconds, Ease.InOutCubic);
            sequence.Insert(returnAt, camera.MoveTo(cameraRest, CameraReturnSeconds));

            void Swing(double at, Vector3 offset, Vector3 angles, double seconds, Ease ease) =>
                sequence.Insert(at, plane.MoveTo(offset, seconds).Eased(ease)).Insert(at, plane.TurnTo(angles, seconds).Eased(ease));
        }, () =>
        {
            effects.Destroy();
            aura?.Destroy();
            model?.SetLayerOfAll(table.Node.Layer);
            if (!cameras.Alive()) return;
            camera.Position = cameraRest;
            cameras.cameraDuelOverlay3D.Release();
            cameras.Duel3DOverlayStickWithMain(false);
        });

        Node Spawn(string part, Vector3 position)
        {
            var node = DuelEffects.Make($"FinalAttack{attack.Look}{part}");
            node.Transform.Position = position;
            node.SetLayerOfAll(GameLayers.Overlay3D);
            node.SetParent(effects);
            return node;
        }
    }

    /// <summary>A row's offset in world units. The card rises toward the camera, since straight up it would leave the screen.</summary>
    private static Vector3 InView(Vector3 zone, Vector3 offset, int back)
    {
        var (ground, camera) = (zone + back * (offset with { Y = 0 }), CameraManager.mainCameraDefaultPosition);
        return Vector3.Lerp(Vector3.Clamp(ground, new(-20, 0, -11), new(20, 1, 13)), camera, offset.Y / camera.Y) - zone;
    }

    /// <summary>The angles that turn the z axis along a direction.</summary>
    private static Vector3 AnglesAlong(Vector3 way) =>
        new(float.RadiansToDegrees(MathF.Atan2(-way.Y, (way with { Y = 0 }).Length())), float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);

    /// <summary>The angles of "CardPlane" in which the card leans and flies along a way. A far card has its lower edge in front.</summary>
    private Vector3 Heading(Vector3 way, Vector3 lean) => shown.InMyControl()
        ? lean + new Vector3(0, AnglesAlong(way).Y, 0)
        : new Vector3(-lean.X, lean.Y + AnglesAlong(-way).Y, -lean.Z);

    private static void Fire(FinalAttackRow.ShotKind kind, Node shot, Vector3 from, Vector3 to)
    {
        if (kind == FinalAttackRow.ShotKind.AtTarget) return;
        shot.Transform.Position = from;
        if (kind == FinalAttackRow.ShotKind.Beam) (shot.Transform.Angles, shot.Transform.Scale) = (AnglesAlong(to - from), new(1, 1, (to - from).Length()));
        else shot.Transform.MoveTo(to, MissileSeconds).OnComplete(() => shot.Destroy());
    }

    private Vector3 AimAt(GameCard? target) => target is null ? CardGeometry.AvatarPosition(1 - shown.controller) : table.PositionOf(target.p);
}
