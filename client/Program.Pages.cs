using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    /// <summary>The pictures of the script pages, and the services that bring them.</summary>
    public ScriptPictures ScriptPictures { get; } = new();

    /// <summary>The notices that slide in; see <see cref="ToastStack"/>.</summary>
    public ToastPile ToastPile { get; } = new();

    /// <summary>Tells the pages who has their pictures.</summary>
    public void ConnectPages()
    {
        var sources = ScriptPictures.Sources;
        sources.Asset = address => Assets.Has(address) ? Assets.Catalogue.LoadAsync<Texture>(address) : Task.FromResult<Texture?>(null);
        sources.HasAsset = Assets.Has;
        sources.Card = (code, isUrgent) => LoadFace(code, isSmall: true, isUrgent);
        sources.WholeCard = code => LoadFace(code, isSmall: false, isUrgent: true);
        sources.Mat = id => items.LoadItemIconAsync(id, Items.ItemType.Mat);
        sources.DeckCase = code => items.LoadDeckCaseIconAsync(code, "_L_SD");
    }

    /// <summary>The face of a card, which the first pages want before the cards are read.</summary>
    private static async Task<Texture?> LoadFace(int code, bool isSmall, bool isUrgent)
    {
        await Frame.Until(() => DataFolder.Current.GameData.IsLoaded);
        return await CardImageLoader.LoadCardAsync(code, persistent: true, forceTexture: true, thumbnail: isSmall, priority: isUrgent);
    }
}
