using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Jint;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>A picture by its key. It asks again by itself when pictures have come; the page's script has nothing to do then.</summary>
internal sealed class PictureElement : PageElement
{
    private const double FadeSeconds = 0.15;
    private readonly PagePicture picture;
    private string key = "";

    public PictureElement(PageStage stage, int id, string tag) : base(stage, id, tag) => picture = Node.Add<PagePicture>();

    protected override Graphic Content => picture;

    public override void Set(string name, JsValue value)
    {
        if (name == "of") TakeKey(value.IsString() ? value.AsString() : "");
        else if (name == "texture") picture.Texture = (value as PictureValue)?.Texture;
        else base.Set(name, value);
    }

    /// <summary>Takes the picture of the key, or lets go of it.</summary>
    public void Load(bool isWanted)
    {
        if (key.Length > 0) picture.Texture = isWanted ? Stage.Pictures?.Invoke(key) : null;
    }

    /// <summary>Asks for a picture that was not there yet.</summary>
    public void Refresh(bool reload)
    {
        if (reload) Load(true);
        if (key.Length == 0 || picture.Texture is not null || Stage.Pictures?.Invoke(key) is not { } texture) return;
        picture.Texture = texture;
        if (!Node.ActiveInTree) return;
        picture.Arrived = 0; // the tween may begin with the next frame
        Tween.Between(0f, 1f, FadeSeconds, share => picture.Arrived = share).For(Node).OnRealTime();
    }

    protected override void TakeStyle(PageStyle style)
    {
        (picture.Fit, picture.Cut) = (style.Fit, style.Cut);
        base.TakeStyle(style);
    }

    protected override void Wear(in PageLook look)
    {
        base.Wear(look);
        picture.Tint = Lit(Rgba.White, look.Light);
    }

    private void TakeKey(string wanted)
    {
        if (key == wanted) return;
        key = wanted;
        picture.Texture = key.Length > 0 ? Stage.Pictures?.Invoke(key) : null;
        picture.Arrived = 1;
    }
}
