/*
 * Holds a type string and a link to the container above; type reads and writes m_type, while
 * parent is read-only.
 */
using Corvane3.Engine.Views;

namespace Birchen.InGameField;

/// <summary>A setting that comes with a figure.</summary>
public class ParameterAsset : IRecord
{
    public ParameterContainer? m_parentContainer { get; set; }

    public string? m_type { get; set; }

    public string? type
    {
        get => m_type;
        set => m_type = value;
    }

    public ParameterContainer? parent => m_parentContainer;
}
