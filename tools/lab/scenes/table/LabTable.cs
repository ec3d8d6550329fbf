/*
 * Builds a card table from the templates Arrow, Piece and Runner and answers pointer, keys and
 * pad. The first frame bakes the card pictures, lays both fields and the hands, and then adds the
 * arrow, the lights and the screen labels. That order is needed, since cards take their pictures
 * from faces and the arrow joins cards by their index in pieces. Moves and submits go to the
 * Picker, and a click on a card runs Strike, which redirects the arrow and lowers life.
 */
using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Tools.Lab;

/// <summary>Lays sixty cards on the table, lets light run along the brass, and an arrow lead from card to card.</summary>
public sealed class LabTable : ElementObjectManager, IMove, ISubmit
{
    private const int Faces = 12;
    private static readonly string[] Names = ["Lantern Keeper", "Ford Warden", "Ash Bell", "Tor Walker", "Chalk Crow", "Peat Cutter"];
    private static readonly Vector3 FaceUp = new(90, 0, 0), FaceDown = new(270, 180, 0);
    private readonly List<Texture> faces = [];
    private readonly List<LabPiece> pieces = [];
    private Texture back = Texture.White;
    private Ribbon arrow = null!;
    private Node sides = null!;
    private int life = 8000;

    /// <summary>Where the faces of the cards are described.</summary>
    [NotCopied]
    public ViewLibrary Views { get; set; } = LabViews.Open();

    public void OnMove(MoveEvent e) => Picker.Move(e.Direction);

    public void OnSubmit(SelectionEvent e)
    {
        // Press and release follow at once, so one submit stands for a whole click.
        Picker.Press();
        Picker.Release();
    }

    protected override void OnFirstFrame()
    {
        PaintFaces();
        LayField(isFar: false);
        LayField(isFar: true);
        LayHands();
        arrow = Copy("Arrow").Get<Ribbon>()!;
        // A field adds 24 cards, so 1 is the near side's second monster and 32, that is 24 + 5 +
        // 3, the far side's last spell card.
        Lead(pieces[1], pieces[32]);
        foreach (var zone in (ReadOnlySpan<int>)[4, 13, 19, 25]) RunAround(TableZone.All[zone], zone);
        SeatPlayers();
        Node.Tree!.Events.Focus.Select(Node);
    }

    private void SeatPlayers()
    {
        var canvas = Engine.Scene.Node.Flat("Screen");
        canvas.Add<Canvas>();
        sides = Views.Make("lab/table/sides", canvas);
        canvas.SetParent(Node);
        // The hovered node may be null or no card; the label is then emptied.
        Picker.Changed.Add(node => Say("Hovered", node?.Get<LabPiece>()?.Title ?? ""));
    }

    private void Say(string label, string text) => sides.Find(label)!.Get<Label>()!.Text = text;

    private Picker Picker => Node.GetInChildren<Picker>().First();

    private void PaintFaces()
    {
        back = Bake("lab/table/back", 0);
        for (var i = 0; i < Faces; i++) faces.Add(Bake("lab/table/face", i));
    }

    /// <summary>A flat view becomes a picture for the cards.</summary>
    private Texture Bake(string address, int number)
    {
        string[] frames = ["#D3A468", "#B9763F", "#5E9C8C", "#8A6FB0", "#6E93C4", "#C2B490"];
        var view = Views.Make(address);
        // A view without MoorArt skips this block and is pictured as it stands.
        if (view.GetInChildren<MoorArt>().FirstOrDefault() is { } art)
        {
            // MoorArt reads Seed while it paints, so it is set before the view joins the tree.
            art.Seed = number;
            Find(view, "Name").Get<Label>()!.Text = Names[number % Names.Length];
            // The remainders keep the values in range: number 8 gives 800 + 2400 % 2200 and 600 +
            // 4000 % 1900, shown as "1000 / 800".
            Find(view, "Power").Get<Label>()!.Text = $"{800 + number * 300 % 2200} / {600 + number * 500 % 1900}";
            var frame = Find(view, "Frame").Get<Shape>()!;
            frame.Top = Rgba.Parse(frames[number % frames.Length]);
            frame.Bottom = frame.Top * new Rgba(0.6f, 0.56f, 0.52f);
        }
        view.SetParent(Node.Tree!.Root);
        var picture = Snapshot.Take(view, 0.6f);
        // The view is in the tree only for its snapshot and goes before the next one is baked.
        view.DestroyNow();
        return picture;
    }

    private static Node Find(Node view, string name) => view.Find(name)!;

    private void LayField(bool isFar)
    {
        var (side, turn) = isFar ? (1, 180) : (0, 0);
        var (up, down) = (FaceUp with { Y = turn }, FaceDown with { Y = 180 + turn });
        // Cards 1 and 4 lie a quarter turn round. The near side shows faces 0 to 4, the far one 5
        // to 9.
        for (var i = 0; i < 5; i++) Lay(new GPS(side, CardLocation.MonsterZone, i), 0, i % 3 == 1 ? up with { Y = turn + 90 } : up, i + side * 5);
        for (var i = 0; i < 4; i++) Lay(new GPS(side, CardLocation.SpellZone, i), 0, i % 2 == 1 ? up : down, i + 5);
        // The index in a pile is also its level, so the eighth deck card lies at 0.14 + 7 * 0.21 =
        // 1.61.
        foreach (var (pile, count) in (ReadOnlySpan<(CardLocation, int)>)[(CardLocation.Deck, 8), (CardLocation.Grave, 3), (CardLocation.Extra, 4)])
            for (var i = 0; i < count; i++) Lay(new GPS(side, pile, i), i, pile == CardLocation.Grave ? up : down, i);
    }

    private void LayHands()
    {
        for (var i = 0; i < 6; i++)
        {
            // Runs from -2.5 to 2.5 and so centres the six cards; its square makes the near hand
            // drop by 0.75 at both ends.
            var aside = i - 2.5f;
            Hold(new Vector3(aside * 5.1f, 17 - aside * aside * 0.12f, -26.2f - aside * aside * 0.1f), new Vector3(72, 0, -aside * 2.4f), i + 3);
            Hold(new Vector3(aside * 4.6f, 6, 25.4f), new Vector3(292, 0, aside * 2), i);
        }
    }

    private void Hold(Vector3 place, Vector3 angles, int face)
    {
        var piece = Add(face);
        // Add has already counted this card, so the first one held gets 49 * 0.03 = 1.47. Each
        // later card lies a little higher, which keeps overlapping cards apart.
        piece.Lay(place + new Vector3(0, pieces.Count * 0.03f, 0), angles);
        piece.Rise = 7;
    }

    private void Lay(GPS place, int level, Vector3 angles, int face)
    {
        var zone = TableZone.At(place)!;
        Add(face).Lay(zone.Center with { Y = 0.14f + level * 0.21f }, angles with { Y = angles.Y + zone.Angle });
    }

    private LabPiece Add(int face)
    {
        var piece = Copy("Piece").Get<LabPiece>()!;
        var body = piece.Node.Get<MeshRenderer>()!;
        body.Pictures = [faces[face % Faces], back, back];
        // Picks the name that Bake wrote on the same face: face 8 is "Ash Bell" in both places.
        piece.Title = Names[face % Faces % Names.Length];
        piece.Clicked.Add(Strike);
        pieces.Add(piece);
        return piece;
    }

    private void Strike(LabPiece target)
    {
        Lead(pieces[1], target);
        var strike = Views.Make("lab/table/strike");
        strike.Transform.Position = target.Rest;
        strike.SetParent(Node);
        strike.Destroy(1.2f);
        Node.GetInChildren<Camera>().First().Shake(new Shake(0.6f, 12), 0.25);
        // Twenty strikes bring 8000 down to 0, where it stays.
        Say("Life", $"{life = Math.Max(0, life - 400)}");
    }

    /// <summary>
    /// The ends come from Rest, so a card that is lifted at the moment does not shift the arrow.
    /// </summary>
    private void Lead(LabPiece from, LabPiece to) => arrow.Arch(from.Rest + Vector3.UnitY, to.Rest + Vector3.UnitY, 6);

    /// <summary>Lets light run round the brass of a field.</summary>
    private void RunAround(TableZone zone, int number)
    {
        var runner = Copy("Runner").Get<Ribbon>()!;
        runner.Points = zone.Loop();
        // Each runner gets its own Start, 1.48 for zone 4 and 4.81 for zone 13, so they do not
        // begin alike.
        runner.Overrides.Set("Start", number * 0.37f);
    }

    private Node Copy(string label)
    {
        var copy = GetElement(label)!.Clone(Node);
        // Made active here, so the template itself can stay inactive.
        copy.Active = true;
        return copy;
    }
}
