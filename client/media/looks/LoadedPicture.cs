using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Media.Looks;

/// <summary>Fills the picture beside it by address. Large ones are painted or read on another thread meanwhile.</summary>
public sealed class LoadedPicture : Component
{
    public const float SecondsToAppear = 0.3f;

    private Task? filling;

    public string Address { get; set; } = "";

    /// <summary>Ends when the picture has come. It can be asked for before it is on the screen.</summary>
    public Task FillAsync() => filling ??= Fill();

    protected override void OnCreated() => FillAsync().Forget();

    private async Task Fill()
    {
        if (Node.Get<Picture>() is not { } picture) return;
        if (Program.Current is not { } program)
        {
            picture.Texture = ItemPictures.Later(Address); // a view alone, and nobody minds the wait
            return;
        }
        picture.Tint = Rgba.Clear;
        if (await program.Assets.Catalog.LoadAsync<Texture>(Address) is not { } texture || !picture.Alive()) return;
        picture.Texture = texture;
        Tween.To(picture, static p => p.Tint.A, static (p, alpha) => p.Tint = Rgba.White.WithAlpha(alpha), 1f, SecondsToAppear).OnRealTime();
    }
}
