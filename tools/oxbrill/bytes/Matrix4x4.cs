namespace Oxbrill;

/// <summary>Sixteen floats, stored column by column.</summary>
public readonly struct Matrix4x4
{
    private readonly float[] values;

    public Matrix4x4(float[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        if (values.Length != 16) throw new ArgumentOutOfRangeException(nameof(values), "There must be sixteen and only sixteen input values for Matrix.");
        this.values = values;
    }

    public float this[int row, int column] => values[column * 4 + row];
}
