namespace Corvane3.Engine.Layout;

/// <summary>Which length a <see cref="ContentFitter"/> gives its rectangle.</summary>
public enum FitMode { Free, Min, Preferred }
