namespace Corvane3.Engine.Scene;

/// <summary>Marks a component that needs a <c>RectTransform</c>. Its node gets one automatically.</summary>
public interface IFlat;
