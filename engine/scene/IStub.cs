namespace Corvane3.Engine.Scene;

/// <summary>A component that stands in for a foreign class. Events may name methods that it does not have; such calls do nothing.</summary>
public interface IStub;
