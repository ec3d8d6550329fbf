using Corvane3.Engine.Views;
using Corvane3;

namespace Birchen.InGameField;

/// <summary>An event of the field. Nothing raises or delivers it; only its name has a meaning.</summary>
public class BaseFieldEvent : IRecord
{
    public string name { get; set; } = "";

    [Contract] public EventScope eventScope { get; set; }
}
