/*
 * Names the component types of vertex data, numbered from 0 in order.
 */
namespace Oxbrill;

public enum VertexFormat { Float, Float16, UNorm8, SNorm8, UNorm16, SNorm16, UInt8, SInt8, UInt16, SInt16, UInt32, SInt32 }
