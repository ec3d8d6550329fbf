using System.Buffers.Binary;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Turns a deck into one line of text that players share, and back.</summary>
public static class ZdkeConverter
{
    public const string zdkeHeader = "zdke://";

    /// <summary>Finds the code anywhere in a text. Null if there is no sound one, or one that is too long for a deck.</summary>
    public static Deck? Zdke2Deck(string? text)
    {
        var start = text?.IndexOf(zdkeHeader, StringComparison.Ordinal) ?? -1;
        if (start < 0 || text![(start + zdkeHeader.Length)..].Trim().Split('!', 4) is not [var main, var extra, var side, ..]) return null;
        if (main.Length + extra.Length + side.Length > DeckFiles.MaxLength) return null;
        try { return new Deck(DecodeSection(main), DecodeSection(extra), DecodeSection(side)); }
        catch (FormatException) { return null; }
    }

    public static string DeckToZdke(Deck? deck) =>
        deck == null ? "" : $"{zdkeHeader}{EncodeSection(deck.Main)}!{EncodeSection(deck.Extra)}!{EncodeSection(deck.Side)}!";

    public static List<int> DecodeSection(string section) =>
        [.. Convert.FromBase64String(section).Chunk(sizeof(int)).Where(code => code.Length == sizeof(int))
            .Select(code => BinaryPrimitives.ReadInt32LittleEndian(code))];

    public static string EncodeSection(IReadOnlyList<int> codes)
    {
        var bytes = new byte[codes.Count * sizeof(int)];
        for (var i = 0; i < codes.Count; i++) BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(i * sizeof(int)), codes[i]);
        return Convert.ToBase64String(bytes);
    }
}
