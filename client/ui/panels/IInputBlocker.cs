namespace Corvane3.UI;

/// <summary>A panel over the whole screen, such as the sub-menu.</summary>
public interface IInputBlocker : IInputHolder;
