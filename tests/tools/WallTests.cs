/*
 * Shows a card wall, destroys it, and checks that its textures can be collected and that the image
 * loader counts no references. ShowAndLeave hands back only weak references, which do not keep a
 * texture alive.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Tools.Lab;
using Corvane3.UI;

namespace Corvane3.Tests.Tools;

public sealed class WallTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    [Fact]
    public void A_wall_of_cards_leaves_no_picture_behind()
    {
        using var visit = content.Data.Enter();
        using var loop = FrameLoop.CreateManual();
        using var tree = new SceneTree(loop) { ScreenSize = new Vector2(1920, 1080) };
        var faces = ShowAndLeave(tree, loop);
        // The first collection finds the objects with finalizers, the wait lets these run, and the
        // second frees what they held.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        // DoesNotContain passes on an empty list, so this must hold for it to mean anything.
        Assert.NotEmpty(faces);
        Assert.DoesNotContain(faces, face => face.IsAlive);
        Assert.Equal(0, CardsManager.GetAllCardCodes().Sum(CardImageLoader.GetCardReferenceCount));
    }

    /// <summary>Shows the wall and leaves it, in a method of its own so that nothing on the stack holds a picture.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<WeakReference> ShowAndLeave(SceneTree tree, FrameLoop loop)
    {
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(tree.Root);
        var wall = Node.Flat("Wall");
        wall.Rect!.SizeDelta = new Vector2(1900, 300);
        wall.SetParent(canvas);
        wall.Add<CardWall>();
        loop.Step();
        // All is also true for no cards at all, so a frame is stepped first.
        WaitUntil(() => wall.GetInChildren<CardRawImageHandler>().All(card => card.Refreshed), () => loop.Step());
        List<WeakReference> faces = [.. wall.GetInChildren<CardRawImageHandler>().Select(card => new WeakReference(card.RawImage.Texture))];
        canvas.Destroy();
        loop.Advance(1);
        return faces;
    }
}
