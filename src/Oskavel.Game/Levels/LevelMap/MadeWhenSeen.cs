using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Shows a large mesh that is only made when a window first draws it.</summary>
internal sealed class MadeWhenSeen(Func<Mesh> make) : Drawable
{
    private Mesh? _mesh;

    public override Mesh Shape => _mesh ??= make();
}
