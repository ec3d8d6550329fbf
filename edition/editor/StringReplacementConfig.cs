/*
 * Holds find-and-replace rules as data and tells whether there are any; the replacing is not done
 * here.
 */
using Corvane3.Engine.Views;

namespace Corvane3.Tools.Editor;

/// <summary>Stored data: which texts an editor tool swaps.</summary>
public sealed class StringReplacementConfig : IRecord
{
    public List<ReplacementRule> replacementRules { get; set; } = [];

    /// <summary>
    /// Counts entries only, so one rule with blank texts still yields true.
    /// </summary>
    public bool HasRules() => replacementRules.Count > 0;

    public sealed class ReplacementRule : IRecord
    {
        public string findString { get; set; } = "";
        public string replaceString { get; set; } = "";
        public bool caseSensitive { get; set; } = true;
    }
}
