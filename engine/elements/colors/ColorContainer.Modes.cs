namespace LumoSystem.UI;

public partial class ColorContainer
{
    public enum SelectMode { Unselected, Selected }

    public enum StatusMode { Normal, Down, Enter }

    /// <summary>Whether a layer is multiplied with what lies below it or takes its place.</summary>
    public enum ColorMode { Multiple, Override }
}
