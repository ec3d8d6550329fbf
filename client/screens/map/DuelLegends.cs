using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Media.Map;
using Kestrel.Legends;

namespace Corvane3.UI;

/// <summary>The world map: a rig behind the page, which the player pans and zooms. It keeps its view while the screen is hidden.</summary>
public sealed class DuelLegends : Servant
{
    public const string RigAddress = "Legends/LegendsMap.prefab";

    private bool wantRigVisible, hasLetGo;

    /// <summary>Null until it has loaded.</summary>
    public LegendsMapRig? rig { get; private set; }

    public bool rigLoading { get; private set; }

    public override int Depth => 4;

    public override float TransitionTime => 0.65f;

    /// <summary>The page has a back button of its own.</summary>
    public override bool NeedExitButton => false;

    public override string Label_UI => "ServantUI/DuelLegendsReactUI.prefab";

    public override void Initialize()
    {
        returnServant = Game.solo;
        base.Initialize();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        SetRigVisible(true);
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        base.ApplyHideArrangement(nextDepth);
        if (nextDepth == DuelDepth) SetRigVisible(false); // no AfterHidingEvent follows
        else if (rig.Alive()) rig.FadeTo(0, TransitionTime / 2);
    }

    public override void AfterHidingEvent()
    {
        base.AfterHidingEvent();
        SetRigVisible(false);
    }

    public override void PerFrameFunction()
    {
        base.PerFrameFunction();
        if (rig.Alive()) rig.InputEnabled = NeedResponseInput();
    }

    /// <summary>Releases the picture, which takes 80 MB. The next show reads it again, and finds the view where the player left it.</summary>
    public void LetGoOfPicture()
    {
        if (wantRigVisible || rigLoading || !rig.Alive()) return;
        rig.Plane.Sprite = null;
        hasLetGo = true;
    }

    private void SetRigVisible(bool visible)
    {
        wantRigVisible = visible;
        if (!rig.Alive() || hasLetGo)
        {
            if (visible && !rigLoading) LoadRig().Forget();
            return;
        }
        rig.Node.Active = visible;
        if (!visible) return;
        rig.AttachToStack(Game.camera_!.camera2D);
        if (showing) rig.FadeTo(1, TransitionTime);
    }

    /// <summary>Loads the map. After a failure the screen works without one, and the next visit tries again.</summary>
    private async Task LoadRig()
    {
        rigLoading = true;
        try
        {
            var picture = await Game.Assets.Catalog.LoadAsync<Texture>(MoorMapPainter.Address);
            if (!this.Alive()) return;
            if (rig.Alive()) Return(rig, picture);
            else Install(await Game.Views.MakeAsync(RigAddress), picture);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"[KSTR legends] Failed to load {RigAddress}: {failure.Message}");
        }
        finally
        {
            rigLoading = false;
        }
    }

    private void Return(LegendsMapRig known, Texture? picture)
    {
        known.Plane.Sprite = picture is null ? null : new Sprite(picture);
        hasLetGo = false;
        SetRigVisible(wantRigVisible);
    }

    private void Install(Node node, Texture? picture)
    {
        rig = node.Get<LegendsMapRig>();
        if (rig is null)
        {
            node.Destroy();
            Log.Error($"[KSTR legends] {RigAddress} has no map rig on its root.");
            return;
        }
        node.Name = "LegendsMap";
        node.SetParent(Game.container_3D);
        rig.ShowPicture(picture);
        SetRigVisible(wantRigVisible);
    }
}
