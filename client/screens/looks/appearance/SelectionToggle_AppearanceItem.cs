using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The tile of one cosmetic choice. It loads its own picture, a frame later than the tile before it.</summary>
public sealed class SelectionToggle_AppearanceItem : ChooserTile
{
    private ItemPreview? preview;

    [NotCopied]
    public AppearanceOption Option { get; private set; } = null!;

    /// <summary>The load has ended, with a picture or without.</summary>
    public bool loaded { get; private set; }

    private AppearanceUI Owner => (AppearanceUI)View;

    public void Refresh(AppearanceOption option, int framesToWait)
    {
        Option = option;
        SetButtonText(option.Name);
        RefreshAsync(framesToWait).Forget();
    }

    protected override void ShowDetail() => Owner.Detail.SetItem(Option, preview);

    protected override void Store() => Owner.Choose(Option.Code);

    private async Task RefreshAsync(int framesToWait)
    {
        for (var i = 0; i < framesToWait; i++) await Frame.Next(owner: this);
        try
        {
            preview = await ItemPreview.LoadSmallAsync(Option, Frame.Ending);
        }
        finally
        {
            loaded = true;
        }
        if (!this.Alive()) return;
        ItemPreview.Show(Icon!, preview);
        Owner.Detail.ApplyLoadedPreview(Option, preview);
        await ShowOtherFormAsync();
    }

    private async Task ShowOtherFormAsync()
    {
        if (!PremiumMateRules.TryGetRuleByBaseId(Option.Code, out var rule)) return;
        var overlay = GetElement<Picture>("PremiumOverlay")!;
        foreach (var form in rule.VariantIds)
        {
            if (await Program.instance.items.TryLoadItemIconAsync($"{form}", Items.ItemType.Mate) is not { } icon) continue;
            ItemPreview.Show(overlay, new ItemPreview(icon));
            return;
        }
    }
}
