namespace Corvane3.Engine.Elements;

internal static class TextKinds
{
    public static bool IsHidden(this TextKind kind) => kind is TextKind.Password or TextKind.Pin;

    /// <summary>Whether a character may stand at a place of the text.</summary>
    public static bool Takes(this TextKind kind, string text, int index, char added) => kind switch
    {
        TextKind.Integer => char.IsAsciiDigit(added) || IsSign(text, index, added),
        TextKind.Decimal => char.IsAsciiDigit(added) || IsSign(text, index, added) || (added == '.' && !text.Contains('.')),
        TextKind.Alphanumeric => char.IsAsciiLetterOrDigit(added),
        TextKind.Pin => char.IsAsciiDigit(added),
        _ => true,
    };

    private static bool IsSign(string text, int index, char added) => added == '-' && index == 0 && !text.StartsWith('-');
}
