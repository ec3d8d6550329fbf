using Corvane3;

namespace Kestrel.Tournament;

/// <summary>The state behind <see cref="TournamentFormats"/> and <see cref="TournamentStore"/>, one for each data folder. Main thread only.</summary>
internal sealed class TournamentData
{
    public static TournamentData Current => DataFolder.Current.Tournaments;

    /// <summary>Null until first use.</summary>
    public List<TournamentFormat>? Formats { get; set; }

    /// <summary>Null until first use.</summary>
    public TournamentStore.Save? Document { get; set; }

    /// <summary>Set while the file on disk is one that could not be used: the suffix under which the next save keeps it.</summary>
    public string? BackupSuffix { get; set; }
}
