using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui;

/// <summary>A run of a canvas's indices that is drawn in one call, one batch over the other.</summary>
/// <param name="Texture">The picture or the page of glyphs.</param>
/// <param name="Material">Null for the plain interface shader.</param>
/// <param name="Clip">In canvas space; nothing is drawn outside it.</param>
public readonly record struct UiBatch(int IndexStart, int IndexCount, Texture Texture, Material? Material, Rect? Clip);
