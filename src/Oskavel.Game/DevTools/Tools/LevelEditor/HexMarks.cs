using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>Flat marks on the board that their owner lists anew in every frame. Their renderers are reused.</summary>
public sealed class HexMarks(SceneObject parent)
{
    private readonly List<MeshRenderer> _renderers = [];
    private int _drawn;

    /// <summary>An unlit material of one colour.</summary>
    public static Material Paint(Color color) => new("Flat") { Color = color };

    public void Draw(HexCoord place, Mesh mesh, Material material, float height)
    {
        if (_drawn == _renderers.Count)
            _renderers.Add(parent.AddChild("Mark").Add(new MeshRenderer { CastsShadow = false, CanBeMerged = false }));

        MeshRenderer renderer = _renderers[_drawn++];
        if (renderer.Mesh != mesh || renderer.Material != material)
            (renderer.Mesh, renderer.Material) = (mesh, material);
        renderer.Object.Position = place.WorldPosition() + new Vector3(0, height, 0);
        renderer.Enabled = true;
    }

    /// <summary>Hides the marks that were not drawn since the last call.</summary>
    public void EndFrame()
    {
        for (int i = _drawn; i < _renderers.Count; i++)
            _renderers[i].Enabled = false;
        _drawn = 0;
    }
}
