namespace Corvane3.Media;

/// <summary>What a face is drawn for.</summary>
public enum FaceSize
{
    /// <summary>The size for reading, and the only one with the frame that the player has chosen.</summary>
    Whole,

    /// <summary>The size for lists.</summary>
    Thumbnail,

    /// <summary>The size for the duel table, where cards come close.</summary>
    Table,

    /// <summary>As on the table, but without level, attack and defense, which stand on plates beside the card.</summary>
    Labeled,
}
