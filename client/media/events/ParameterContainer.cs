using Corvane3;

namespace Birchen.InGameField;

public sealed class ParameterContainer : ParameterAsset
{
    public List<ParameterAsset> m_childParameterList { get; set; } = [];

    [Contract] public List<ParameterAsset> GetRootParameters() => m_childParameterList;

    /// <summary>The edition fills this cache at run time; here there is none.</summary>
    [Contract] public Dictionary<string, ParameterAsset>? GetRootParametersMap() => null;
}
