namespace Corvane3.Duel;

/// <summary>One entry of an option list.</summary>
/// <param name="Response">Null for the entry that closes the list without an answer.</param>
public sealed record PromptOption(string Text, int? Response)
{
    public static PromptOption OfEffect(string description, int response) =>
        new(description.Length < 3 || description == Data.StringHelper.Unknown ? Loc.Text("Activate Effect") : description, response);
}
