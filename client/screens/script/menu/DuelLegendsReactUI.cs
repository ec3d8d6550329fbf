namespace Corvane3.UI;

/// <summary>The page around the world map.</summary>
public sealed class DuelLegendsReactUI : ReactServantUI
{
    protected override CommonBridge CreateBridge() => new Bridge(this);

    public sealed class Bridge(DuelLegendsReactUI ui) : CommonBridge(ui);
}
