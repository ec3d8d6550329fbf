using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>The picture of a card in a scene.</summary>
public sealed class SceneCard : Component
{
    public int Code { get; private set; }

    /// <summary>The height in units of the scene, at scale 1.</summary>
    public float Height => Face.Size!.Value.Y;

    public SpriteRenderer Rim => Node.Find("Rim")!.Get<SpriteRenderer>()!;

    private SpriteRenderer Face => Node.Find("Face")!.Get<SpriteRenderer>()!;

    /// <summary>Shows a card, or the back for 0.</summary>
    public void Show(int code)
    {
        Code = code;
        Face.Sprite = new Sprite(code > 0 ? TextureManager.container.GetCardLoadingTexture(CardsManager.Get(code)) : Media.CardBack.Of(""));
        if (code > 0) TextureManager.LoadCardToSpriteAsync(Face, code).Forget();
    }
}
