namespace Oskavel.Desktop.Drawing;

/// <summary>What the members of a chunk share.</summary>
internal readonly record struct ChunkKey(Look Look, int Layer, bool CastsShadow, bool ReceivesShadow, int X, int Z);
