namespace Corvane3.UI;

/// <summary>What a character is shown by: files in its folder, or "addressable:" and an address for the portrait.</summary>
public sealed record CharacterPictures(string Directory, string? Portrait, string? Avatar);
