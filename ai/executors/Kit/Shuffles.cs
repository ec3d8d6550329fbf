namespace Auton.Game.AI.Decks;

/// <summary>The two ways in which executors shuffle a list in place. Both return the list.</summary>
internal static class Shuffles
{
    /// <summary>Shuffles a list so that every order is equally likely.</summary>
    public static List<T> Fair<T>(List<T> list)
    {
        for (var count = list.Count; count > 1; count--) Swap(list, Program.Rand.Next(count), count - 1);
        return list;
    }

    /// <summary>Shuffles a list by swapping random pairs, one fewer than there are items. Biased: a list of two keeps its order.</summary>
    public static List<T> BySwaps<T>(List<T> list)
    {
        for (var pass = 1; pass < list.Count; pass++)
        {
            var first = Program.Rand.Next(list.Count);
            Swap(list, first, (first + Program.Rand.Next(list.Count - 1)) % list.Count);
        }
        return list;
    }

    private static void Swap<T>(List<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}
