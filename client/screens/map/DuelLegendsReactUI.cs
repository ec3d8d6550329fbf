namespace Corvane3.UI;

/// <summary>The page around the world map.</summary>
public sealed class DuelLegendsReactUI : ReactServantUI
{
    private bool saidLoading;

    public override bool IsLoadingPictures => parentServant is DuelLegends { rigLoading: true };

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (saidLoading != IsLoadingPictures) SetGlobal("mapLoading", saidLoading = IsLoadingPictures);
    }

    public sealed class Bridge(DuelLegendsReactUI ui) : CommonBridge(ui);
}
