using Oskavel.Engine.App;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// What the running game's pictures are made of. Each part joins when it is enabled and leaves when it is disabled, so the
/// drawing never searches the scene.
/// </summary>
public sealed class DrawList
{
    public static DrawList Current => Runtime.Current.Static<DrawList>();

    public List<ICanvasDrawing> Canvases { get; } = [];
    public List<IParticleDrawing> Particles { get; } = [];
}
