using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Shows a deck case in the picture on its node. The picture is transparent while loading, and only the newest load applies.</summary>
public sealed class DeckCasePicture : Component
{
    private int loads;

    /// <summary>The size suffix of the icon's address.</summary>
    public string suffix { get; set; } = "_L_SD";

    [NotCopied]
    public bool IsLoading { get; private set; }

    public void Show(int deckCase) => LoadAsync(deckCase).Forget();

    public async Task LoadAsync(int deckCase)
    {
        var (load, picture) = (++loads, Node.Get<Picture>()!);
        picture.Tint = Rgba.Clear;
        IsLoading = true;
        var sprite = await Program.instance.items.LoadDeckCaseIconAsync(deckCase, suffix);
        if (load != loads) return;
        IsLoading = false;
        if (this.Alive() && sprite is not null) (picture.Sprite, picture.Tint) = (sprite, Rgba.White);
    }
}
