namespace Corvane3.Media;

/// <summary>What a face is drawn for.</summary>
public enum FaceSize
{
    /// <summary>To be read: the only one with the frame that the player has chosen.</summary>
    Whole,

    /// <summary>For lists.</summary>
    Thumbnail,

    /// <summary>For the duel table, where cards come close.</summary>
    Table,
}
