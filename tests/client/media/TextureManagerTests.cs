using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using LumoSystem.ElementSystem;

namespace Corvane3.Tests.Client;

public sealed class TextureManagerTests : IDisposable
{
    private const int Code = 4711;
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_close_up_keeps_its_proportions_and_is_not_seen_without_a_picture()
    {
        var file = DataFolder.Current.PathOf($"{Program.PATH_CLOSEUP}{Code}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        Texture.Paint("figure", 30, 60, canvas => canvas.Clear(SkiaSharp.SKColors.Red)).SavePng(file);
        game.Loop.Await(DataFolder.Current.GameData.Resources.InitializeAsync());

        var (known, unknown) = (Thing("known"), Thing("unknown"));
        for (var time = 0; time < 2; time++) // a card shows it again and again
        {
            game.Loop.Await(Task.WhenAll(TextureManager.LoadCloseupAsync(Code, known), TextureManager.LoadCloseupAsync(Code + 1, unknown)));
            Assert.Equal((true, false), (known.Enabled, unknown.Enabled));
            Assert.Equal(0.5f, known.Box.Reach.X / known.Box.Reach.Y, 0.001f);
        }
    }

    [Fact]
    public void A_single_card_is_hidden_until_it_is_dressed()
    {
        var model = new Node("card", game.Tree.Root).Add<ElementObjectManager>();
        var (front, back, other) = (Thing("DummyCardModel_front", model.Node), Thing("DummyCardModel_back", model.Node), Thing("other"));
        model.serializedElements = [front.Node.Get<ElementObject>()!, back.Node.Get<ElementObject>()!];
        Material[] sleeves = [new("Picture", "near"), new("Picture", "far")];
        TextureManager.SleeveOf = player => sleeves[player];

        var dressing = TextureManager.LoadDummyCard(model, Code, 1, hide: true, other);
        Assert.Equal(dressing.IsCompleted, model.Node.Active); // a quick worker may be done by now
        game.Loop.Await(dressing);
        Assert.True(model.Node.Active);
        Assert.Same(sleeves[1], back.Material);
        Assert.NotNull(front.Picture);
        Assert.Same(front.Picture, other.Picture);
    }

    [Fact]
    public void Only_the_patterns_of_a_profile_frame_repeat()
    {
        var material = new Material("ProfileFrame");
        string[] properties = ["_ProfileFrameTex", Material.Picture, "Sparks"];
        foreach (var property in properties) material.Set(property, Texture.White);
        TextureManager.ChangeProfileFrameMaterialWrapMode(material);
        Assert.Equal([false, false, true], properties.Select(property => material.GetTexture(property)!.Repeats));
        Assert.False(Texture.White.Repeats); // others use it too
    }

    [Fact]
    public void All_zones_of_a_side_have_one_sign()
    {
        CardLocation[] places =
            [CardLocation.Hand, CardLocation.Deck, CardLocation.Grave, CardLocation.Overlay | CardLocation.MonsterZone, CardLocation.MonsterZone];
        Assert.Equal(places.Length, places.Select(place => Icon(0, place)).Distinct().Count());
        Assert.Same(Icon(0, CardLocation.MonsterZone), Icon(0, CardLocation.SpellZone));
        Assert.NotSame(Icon(0, CardLocation.MonsterZone), Icon(1, CardLocation.MonsterZone));
    }

    [Fact]
    public void Counters_of_all_types_share_few_pictures() // a server can name each type, and the pictures stay
    {
        var icons = Enumerable.Range(short.MinValue, 1 << 16).Select(TextureManager.GetCardCounterIcon).Distinct().ToList();
        Assert.InRange(icons.Count, 100, 1000);
    }

    private static Sprite Icon(int player, CardLocation location) => TextureManager.GetCardLocationIcon(new Rules.Messages.CardPlace(player, location, 5));

    private MeshRenderer Thing(string name, Node? parent = null)
    {
        var node = new Node(name, parent ?? game.Tree.Root) { Label = name };
        var renderer = node.Add<MeshRenderer>();
        renderer.Mesh = Shapes.Plane(new(4, 3));
        return renderer;
    }
}
