/*
 * Holds a list of pairs, each giving an old and a new guid and file id beside a script name;
 * nothing here checks them or carries out the swap.
 */
using Corvane3.Engine.Views;

namespace Corvane3.Tools.Editor;

/// <summary>Stored data: which script identities an editor tool swaps.</summary>
public sealed class ScriptReplacementConfig : IRecord
{
    public List<ScriptReplacementPair> replacementPairs { get; set; } = [];

    public sealed class ScriptReplacementPair : IRecord
    {
        public string scriptName { get; set; } = "";
        public string oldGuid { get; set; } = "";
        public string newGuid { get; set; } = "";
        public long oldFileId { get; set; }
        public long newFileId { get; set; }
    }
}
