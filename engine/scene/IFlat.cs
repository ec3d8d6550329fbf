namespace Corvane3.Engine.Scene;

/// <summary>Marks a component that needs a rectangle to stand on. Its node gets one.</summary>
public interface IFlat;
