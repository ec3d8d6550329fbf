namespace Corvane3.Engine.Layout;

/// <summary>Where the children of a flex box follow one another.</summary>
public enum FlexDirection { Row, Column, RowReverse, ColumnReverse }
