/*
 * Runs the actions of a Starfold figure by starting directors that hang under its child nodes.
 * One-time setup, from the first frame or the first action, files each director under the sign
 * letters in its name, and the other methods look them up there. An action then sets animator
 * flags, starts a director with its timed sounds, or both. Before setup the table is empty, so the
 * camera and playing checks find nothing.
 */
using System.Numerics;
using Birchen;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.Utility;

namespace Corvane3;

/// <content>Starfold figures: a director for each action, told apart by a letter in its name, such as "_e_".</content>
public sealed partial class Mate
{
    private const string DirectorSigns = "abdeijkmno";
    private const float StarfoldScale = 5, HugeScale = 4;

    private readonly Dictionary<char, Director> directors = [];
    private bool starfoldInitialized;

    /// <summary>A large figure, which has taps of its own.</summary>
    public bool huge => directors.ContainsKey('m');

    public bool Playing() => directors.Values.Any(director => director.IsPlaying);

    /// <summary>Lets the cameras and lights of the tap or entry timeline film the layer. An entry's cameras replace the overlay camera.</summary>
    public void ActiveCamera(MateAction action, int layer)
    {
        // Unlike playback, this has no fallback: a tap without 'm' or an entry without 'i' changes
        // no camera.
        var director = action switch { MateAction.Tap => DirectorOf('m'), MateAction.Entry => DirectorOf('i'), _ => null };
        if (director?.Node.Parent is not { } set) return;
        foreach (var light in set.GetInChildren<Light>(inactive: true)) light.Enabled = true;
        // The mask holds one bit, so layer 5 gives 32 and the camera films that layer alone.
        foreach (var camera in set.GetInChildren<Camera>(inactive: true).Where(camera => camera.Node.Name != "UIEffect_Camera").ToList())
        {
            (camera.Enabled, camera.Mask) = (true, 1 << layer);
            if (action != MateAction.Entry) continue;
            CameraManager.DuelOverlay2DMinus();
            var hook = camera.Node.Add<DoWhenDisabled>();
            hook.action = () =>
            {
                // Cleared first, so a second disabling cannot repeat the Plus; each Minus gets one
                // Plus at most.
                hook.action = null;
                CameraManager.DuelOverlay2DPlus();
            };
        }
    }

    private Director? DirectorOf(char sign) => directors.GetValueOrDefault(sign);

    private void EnsureStarfoldInitialized()
    {
        if (starfoldInitialized) return;
        starfoldInitialized = true;
        Tools.SetPlayableDirectorUnscaledGameTime(Node);
        SetTapArea(2);
        // Matching ignores case, so "_E_" files under 'e'; if two directors share a sign, the
        // later child wins. The scale below must follow this loop, because huge looks for 'm'.
        foreach (var director in Node.Children.Select(child => child.Get<CustomTimelineController>()?.currentDirector).OfType<Director>())
            foreach (var sign in DirectorSigns.Where(sign => director.Node.Name.Contains($"_{sign}_", StringComparison.OrdinalIgnoreCase)))
                directors[sign] = director;
        (Transform.Rotation, Transform.Scale) = (Quaternion.Identity, new Vector3(huge ? HugeScale : StarfoldScale));
    }

    private void PlayStarfold(MateAction action)
    {
        EnsureStarfoldInitialized();
        var animator = Node.Get<Animator>();
        // While this flag is set, every action is dropped, even Initial and Entry.
        if (animator?.GetBool("IsKnockDown") == true) return;
        switch (action)
        {
            case MateAction.Initial:
                StandUp(animator);
                break;
            case MateAction.Entry:
                StandUp(animator);
                PlayDirector(DirectorOf('i') ?? DirectorOf('a'));
                break;
            // A tap during a running timeline matches no case and is ignored; Entry and Attack
            // have no such guard.
            case MateAction.Tap when !Playing():
                // With 'm', 'n' and 'o' all present, one is drawn at random; otherwise 'm' if
                // there is one, else 'd'.
                PlayDirector(DirectorOf("mno".All(directors.ContainsKey) ? "mno"[Frame.Random.Next(3)] : huge ? 'm' : 'd'));
                break;
            case MateAction.Attack:
                PlayDirector(DirectorOf('e'));
                break;
            case MateAction.Defeat when DirectorOf('b') is { } knockDown:
                PlayDirector(knockDown);
                animator?.SetBool("IsKnockDown", true);
                animator?.SetBool("IsVisible", false);
                break;
            // Reached only without a 'b' director: the figure leaves its attack position but is
            // not knocked down.
            case MateAction.Defeat:
                animator?.SetBool("IsAttackPosition", false);
                break;
        }
    }

    private static void StandUp(Animator? animator)
    {
        foreach (var flag in (string[])["IsVisible", "IsFaceUp", "IsAttackPosition"]) animator?.SetBool(flag, true);
        animator?.SetTrigger("Update");
    }

    private static void PlayDirector(Director? director)
    {
        if (director is null) return;
        director.Play();
        Program.instance.GuestSounds.Play(director.Node.Name);
    }
}
