/*
 * Turns the words of the content's list into drawing functions. On first use Read maps each card
 * code to a figure name, after NameCharacter has swapped a character's id for its look words and
 * Find has confirmed that the name can be drawn. Of then looks up the name and has Find build the
 * function anew for each call. CardArt asks Of when it draws, and puts NameOf into the card's
 * number.
 */
using Corvane3.Engine;
using Corvane3.Loop;

namespace Corvane3.Media.Art;

/// <summary>Who is on which card where its name says so, as "figures.txt" of the content lists them. All others go by race or effect.</summary>
internal static class Casting
{
    /// <summary>
    /// Keyed by the bare method name without its class, so names must differ across all classes
    /// listed here: ToDictionary throws on a repeated key, and the whole class then fails to
    /// initialize. Renaming a method also changes the word that the list must use.
    /// </summary>
    private static readonly Dictionary<string, Action<Figure, Dice>> Figures = new Action<Figure, Dice>[]
    {
        Beasts.Bear, Beasts.Beetle, Beasts.Cricket, Beasts.Doe, Beasts.Hare, Beasts.Moth, Beasts.Stag, Beasts.Wolf,
        Birds.Crane, Birds.Diver, Birds.Dove, Birds.Doves, Birds.Falcon, Birds.Fantail, Birds.Flock, Birds.Kingfisher, Birds.Owl, Birds.PaperBird,
        Birds.Raven, Birds.Sparrow, Birds.Squab, Birds.Wren,
        Dragons.Antlered, Dragons.Brooding, Dragons.SeaSerpent, Dragons.Soaring, Dragons.Wyrm,
        Elementals.Blaze, Elementals.Caged, Elementals.Flower, Elementals.Gateway, Elementals.Hearth, Elementals.Hedge, Elementals.Hill,
        Elementals.Lantern, Elementals.Menhir, Elementals.Mushroom, Elementals.Phoenix, Elementals.Scarecrow, Elementals.Snuffbox, Elementals.Stump,
        Elementals.Sunstone, Elementals.UnderTheFloor,
        Farmyard.Cockerel, Farmyard.Dog, Farmyard.Goat, Farmyard.Hen, Farmyard.Horse, Farmyard.Lion, Farmyard.Ram, Farmyard.Yard,
        Gods.Bearer, Gods.Daybreak, Gods.Imp, Gods.Shadow, Gods.Thunderer,
        Hedgerow.Badger, Hedgerow.Fox, Hedgerow.GreatEgg, Hedgerow.Hedgehog, Hedgerow.Lizard, Hedgerow.Mouse, Hedgerow.Nest, Hedgerow.Stoat,
        Hedgerow.TwoMice, Hedgerow.Worm,
        Household.Boots, Household.Bread, Household.Broom, Household.Buns, Household.Chandelier, Household.Coat, Household.Coins, Household.Curtains,
        Household.Envelope, Household.Fiddle, Household.Furnace, Household.Hive, Household.Jam, Household.Kettle, Household.Knocker, Household.Onion,
        Household.Organ, Household.Pigeonholes, Household.RoseWindow, Household.Sack, Household.Slate, Household.SpinningTop, Household.Suitcase,
        Household.Table, Household.Teacup, Household.WarmingPan, Household.Washing, Household.Web, Household.Window,
        Machines.Abacus, Machines.Clock, Machines.Engine, Machines.Servant, Machines.Walker,
        Mages.OnTheMoon, Mages.Rider, Mages.Stargazer,
        Neighbors.Cat, Neighbors.Coach, Neighbors.Ferry, Neighbors.Goose, Neighbors.Ox,
        People.BoneKing, People.Shroud, People.Stilts, People.Wheel,
        Places.Bridge, Places.Castle, Places.Gate, Places.Lighthouse, Places.Mill, Places.Tree,
        Things.Anvil, Things.Bomb, Things.Book, Things.Candle, Things.Cauldron, Things.Chalice, Things.Compass, Things.Crown, Things.DicePair,
        Things.Dolls, Things.Door, Things.Grave, Things.Hammer, Things.Hand, Things.Harp, Things.Horn, Things.Hourglass, Things.Key, Things.Letters,
        Things.Millstone, Things.Mirror, Things.Mirrors, Things.Orrery, Things.Ringing, Things.Scales, Things.Seal, Things.Snare, Things.Spear,
        Things.Swords, Things.Well,
        Wares.Balloon, Wares.Bellows, Wares.Blunderbuss, Wares.Brazier, Wares.Cannon, Wares.Drum, Wares.Flask, Wares.Kite, Wares.OilLamp, Wares.Quill,
        Wares.Shears, Wares.Telescope,
        Trades.Banner, Trades.Blowpipe, Trades.Bundle, Trades.CartWheel, Trades.Mallet, Trades.Pike, Trades.Pitchfork, Trades.Spade, Trades.Whistle,
        Waters.BucketFrog, Waters.Dolphin, Waters.Fish, Waters.Frog, Waters.FrogMayor, Waters.FrogPrince, Waters.Jelly, Waters.LandingNet,
        Waters.OldPike, Waters.Ringer,
        Wayside.Anchor, Wayside.Bonfire, Wayside.ChalkRing, Wayside.Chimneys, Wayside.Churn, Wayside.Cottage, Wayside.Ford, Wayside.Handcart,
        Wayside.Horseshoe, Wayside.Kennel, Wayside.Ladder, Wayside.Maze, Wayside.Pig, Wayside.Plough, Wayside.Rope, Wayside.Scaffold,
        Wayside.Signpost, Wayside.Snowflake, Wayside.Stair, Wayside.Stile, Wayside.Thistledown, Wayside.Thunderbolt, Wayside.Tray,
        Wayside.Turves, Wayside.Wave, Wayside.Weathercock,
        Weather.Comet, Weather.Gust, Weather.Icicles, Weather.Rainbow, Weather.RainCloud, Weather.Sun,
    }.ToDictionary(figure => figure.Method.Name);

    /// <summary>What people do with the figure that is named behind a slash, such as "Digging/Spade".</summary>
    private static readonly Dictionary<string, Poses.Pose> PosesByName = new Poses.Pose[]
    {
        Poses.BackToBack, Poses.Beside, Poses.Blowing, Poses.Carrying, Poses.Climbing, Poses.Cradling, Poses.Digging, Poses.Drumming, Poses.Guarding,
        Poses.Holding, Poses.Hushing, Poses.Kneeling, Poses.Leaning, Poses.Marching, Poses.OnStilts, Poses.Pushing, Poses.Raising, Poses.Reckoning,
        Poses.Resting, Poses.Riding, Poses.Shouldering, Poses.Showing, Poses.Sitting, Poses.Striking, Poses.Vaulting,
    }.ToDictionary(pose => pose.Method.Name);

    /// <summary>Animals that hold the figure which is named behind a slash, such as "Frog/Key".</summary>
    private static readonly Dictionary<string, Action<Figure, Dice, Action<Figure, Dice>>> Holders = new()
    {
        [nameof(Dragons.Dragon)] = Dragons.Dragon, [nameof(Waters.Frog)] = Waters.Frog, [nameof(Birds.Raven)] = Birds.Raven,
    };

    /// <summary>
    /// Read once, at the first question; later edits to the file show only after a restart. If
    /// reading throws, Lazy keeps the exception and throws it again for each later question.
    /// </summary>
    private static readonly Lazy<Dictionary<int, string>> Cards = new(() => Read(File.ReadLines(Content.PathOf("figures.txt"))));

    /// <summary>Returns what draws the figure of a card; null for most cards.</summary>
    public static Action<Figure, Dice>? Of(int code) => NameOf(code) is { } name ? Find(name) : null;

    /// <summary>
    /// The name already holds the look words in place of a character's id, so a changed look also
    /// changes the number that CardArt.NumberOf makes.
    /// </summary>
    public static string? NameOf(int code) => Cards.Value.GetValueOrDefault(code);

    /// <summary>Each line has a figure and the codes of its cards; what stands behind "#" is for people.</summary>
    internal static Dictionary<int, string> Read(IEnumerable<string> lines)
    {
        var cards = new Dictionary<int, string>();
        foreach (var line in lines)
        {
            // Cuts the comment off first, so a line with only a comment, or a blank one, leaves no
            // words and is skipped.
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            var name = NameCharacter(words[0]);
            // A name that cannot be drawn costs only its own line: it is logged, and its cards
            // fall back to race or effect.
            if (Find(name) is null) Log.Warn($"figures.txt: nobody can draw {name}.");
            else foreach (var code in words[1..]) cards[int.Parse(code)] = name;
        }
        return cards;
    }

    /// <summary>Puts the look of a character of the game, as in "Marching/Banner/@hester", in the place of the id.</summary>
    private static string NameCharacter(string name)
    {
        // Only a name with exactly one "/@" and an existing character file is changed; any other
        // comes back as it was, for Find to judge.
        if (name.Split("/@") is not [var deed, var id] || Content.PathOf($"characters/{id}.txt") is var file && !File.Exists(file)) return name;
        // The file needs a line that starts with "look: ", because First throws without one.
        var look = File.ReadLines(file).First(line => line.StartsWith("look: ", StringComparison.Ordinal));
        return $"{deed}/{look["look: ".Length..].Replace(' ', '+')}";
    }

    /// <summary>
    /// Understands three forms: "Spade" is a figure alone, "Frog/Key" an animal with a thing, and
    /// "Digging/Spade/tall+grey" a person in a pose with a thing and look words. It returns null if
    /// any needed part is unknown, and Read relies on that to check the list.
    /// </summary>
    private static Action<Figure, Dice>? Find(string name)
    {
        if (name.Split('/') is not [var person, var thing, .. var looks]) return Figures.GetValueOrDefault(name);
        // Without a third part this gives an empty array, so a pose needs no look words.
        var words = string.Join('+', looks).Split('+', StringSplitOptions.RemoveEmptyEntries);
        if (!Figures.TryGetValue(thing, out var carried)) return null;
        // Holders win over poses and return before the look words are checked, so words after the
        // thing have no effect for animals.
        if (Holders.TryGetValue(person, out var holder)) return (figure, dice) => holder(figure, dice, carried);
        // One unknown look word rejects the whole name, so a misspelling shows up as a warning in
        // Read and not as a wrong picture.
        if (!PosesByName.TryGetValue(person, out var pose) || new PortraitLook(words).UnknownWords.Any()) return null;
        // The look is taken from the dice at each drawing, before the pose runs. The pose gets the
        // thing as a callback and so decides when it is drawn.
        return (figure, dice) => pose(figure, dice, Villagers.LookOf(dice, words), (_, _) => figure.Contrasting(() => carried(figure, dice)));
    }
}
