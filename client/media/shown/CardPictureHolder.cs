using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>
/// Borrows one picture at a time for the picture beside it, and gives it back when another is wanted or the node is destroyed. A hidden screen keeps its
/// pictures, so that they are there when it comes back.
/// </summary>
public abstract class CardPictureHolder : Component
{
    private Action? giveBack;
    private CancellationTokenSource wanted = new();

    protected CardPictureHolder() => Destroyed.Register(Forget); // its hooks are silent if it never was in sight

    /// <summary>The element that shows it.</summary>
    public Picture RawImage => Node.GetOrAdd<Picture>();

    /// <summary>The picture is there.</summary>
    public bool Refreshed { get; private set; }

    /// <summary>Whether a picture that is shown below this node has not arrived yet.</summary>
    public static bool AnyLoading(Node root) => root.GetInChildren<CardPictureHolder>().Any(picture => !picture.Refreshed);

    /// <summary>Gives back what is held and stops waiting for more.</summary>
    protected void Forget()
    {
        wanted.Cancel();
        wanted = new CancellationTokenSource();
        giveBack?.Invoke();
        giveBack = null;
        Refreshed = false;
    }

    protected void Borrow(Func<CancellationToken, Task<Texture?>> load, Action release) => Wait(load, release, wanted.Token).Forget();

    private async Task Wait(Func<CancellationToken, Task<Texture?>> load, Action release, CancellationToken token)
    {
        Texture? texture = null;
        try
        {
            texture = await load(token);
        }
        catch (Exception failure) when (!token.IsCancellationRequested && !Frame.Ending.IsCancellationRequested)
        {
            Log.Error("A picture of a card cannot be shown", failure); // whoever waits for it goes on with the stand-in
        }
        if (token.IsCancellationRequested)
        {
            if (texture != null) release();
            return;
        }
        if (texture != null) giveBack = release;
        RawImage.Texture = texture ?? TextureManager.container.unknownArt.Texture;
        Refreshed = true;
    }
}
