namespace Corvane3.Pages;

/// <summary>A picture is seen whole, or fills its area and loses its edges, or is stretched.</summary>
internal enum PictureFit { Contain, Cover, Stretch }
