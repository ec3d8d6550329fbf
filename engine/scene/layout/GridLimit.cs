namespace Corvane3.Engine.Layout;

/// <summary>What decides the shape of a <see cref="Grid"/>: its width alone, or a given number of columns or rows.</summary>
public enum GridLimit { Free, Columns, Rows }
