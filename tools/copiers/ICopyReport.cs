using Oxbrill;

namespace Corvane3.Tools.Copiers;

/// <summary>Where a copier shows its progress and reports what it finds.</summary>
public interface ICopyReport : ILogger
{
    /// <summary>Replaces the progress line.</summary>
    void SetHint(string hint);
}
