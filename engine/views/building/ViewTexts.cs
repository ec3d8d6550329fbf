namespace Corvane3.Engine.Views;

/// <summary>Turns the texts of files into the user's language. The engine itself knows none.</summary>
public sealed class ViewTexts
{
    /// <summary>Translates the texts. Null shows them as they are written.</summary>
    public Func<string, string>? Translator { get; set; }

    public string Translate(string text) => text.Length == 0 || Translator is null ? text : Translator(text);
}
