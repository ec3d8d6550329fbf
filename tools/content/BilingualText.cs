namespace Corvane3.Tools.Content;

/// <summary>A text in English and in Chinese.</summary>
public readonly record struct BilingualText(string English, string Chinese)
{
    public static readonly BilingualText Empty = new("", "");

    public string In(string language) => language == Language.SimplifiedChinese ? Chinese : English;

    /// <summary>Reads "English | 中文". What has no second half is the same in both.</summary>
    public static BilingualText Parse(string text) =>
        text.Split('|', 2, StringSplitOptions.TrimEntries) is [var english, var chinese] ? new(english, chinese) : new(text.Trim(), text.Trim());
}
