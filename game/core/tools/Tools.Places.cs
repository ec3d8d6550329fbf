using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Utility;

public static partial class Tools
{
    /// <summary>Returns a distance that weighs steps away from the axis ('x', 'y' or 'z') more than those along it.</summary>
    public static float CalculateWeightedDistance(Vector3 a, Vector3 b, char priorityAxis)
    {
        const float aside = 10;
        var weights = char.ToLowerInvariant(priorityAxis) switch
        {
            'x' => new Vector3(1, aside, aside),
            'y' => new Vector3(aside, 1, aside),
            'z' => new Vector3(aside, aside, 1),
            _ => Vector3.One,
        };
        return ((a - b) * weights).Length();
    }

    /// <summary>Whether an item lies in the last row of a grid.</summary>
    public static bool InLastRow(int index, int counts, int columes)
    {
        if (columes <= 0) throw new ArgumentException("columes must be greater than 0");
        var rest = counts % columes;
        return index >= counts - (rest == 0 ? columes : rest);
    }

    /// <summary>The pair at a place in the dictionary's order; the nearest one when there is no such place.</summary>
    public static KeyValuePair<TKey, TValue> GetNthDictionaryElement<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> dictionary, int n) =>
        dictionary.ElementAtOrDefault(Math.Clamp(n, 0, Math.Max(0, dictionary.Count - 1)));

    [Contract] public static KeyValuePair<TKey, TValue> GetRandomDictionaryElement<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> dictionary) =>
        GetNthDictionaryElement(dictionary, Frame.Random.Next(dictionary.Count));
}
