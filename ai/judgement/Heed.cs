namespace Kestrel.Bot;

/// <summary>Who heeds an objection. An action table has plans for its cards, and so may do what looks foolish.</summary>
internal enum Heed
{
    /// <summary>Every action table.</summary>
    EveryTable,

    /// <summary>The tables that build on the usual behavior.</summary>
    UsualTables,

    /// <summary>Only who plays without a table: the scoring bot, and the advice for the player.</summary>
    FreePlay,
}
