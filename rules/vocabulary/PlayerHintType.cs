namespace ArcanSharp.KelWrapper.Enums;

/// <summary>What happens to a line of text that stands beside a player.</summary>
public enum PlayerHintType
{
    DescAdd = 6,
    DescRemove = 7,
}
