namespace Corvane3.Pages;

/// <summary>A picture is seen whole, in the middle of its area or standing on its lower edge, or fills the area and loses its edges, or is stretched.</summary>
internal enum PictureFit { Contain, Stand, Cover, Stretch }
