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

    private AppearanceUI Owner => (AppearanceUI)View;

    public void Refresh(AppearanceOption option, int framesToWait)
    {
        Option = option;
        SetButtonText(option.Name);
        View.Track(RefreshAsync(framesToWait));
    }

    protected override void ShowDetail() => Owner.Detail.SetItem(Option, preview);

    protected override void Store() => Owner.Choose(Option.Code);

    private async Task RefreshAsync(int framesToWait)
    {
        for (var i = 0; i < framesToWait; i++) await Frame.Next(owner: this);
        preview = await ItemPreview.LoadAsync(Option, isLarge: false, Destroyed);
        if (!this.Alive()) return;
        ItemPreview.Show(Icon!, preview);
        Owner.Detail.ApplyLoadedPreview(Option, preview);
        await ShowOtherFormAsync();
    }

    private async Task ShowOtherFormAsync()
    {
        if (!PremiumMateRules.TryGetRuleByBaseId(Option.Code, out var rule)) return;
        var overlay = Node.GetInChildren<FormCrossfade>(inactive: true).Single().Node.Get<Picture>()!;
        foreach (var form in rule.VariantIds)
        {
            if (await Program.instance.items.TryLoadItemIconAsync($"{form}", Items.ItemType.Mate) is not { } icon) continue;
            ItemPreview.Show(overlay, new ItemPreview(icon));
            return;
        }
    }
}
