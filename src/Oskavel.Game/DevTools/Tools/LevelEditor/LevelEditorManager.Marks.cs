/*
 * Draws the editor's marks afresh in every late frame through one HexMarks pool. OnLateFrame
 * decides whether there is anything to show, DrawGrid issues the draws, and EndFrame then hides
 * the renderers that were not used. The guide grid is a single mesh, built at its first use and
 * kept, so a later change of Config.GridSize does not alter it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

/// <summary>The guide grid, and the marks of the current position and the selection.</summary>
public sealed partial class LevelEditorManager
{
    private const float GridHeight = 0.05f;
    private const float PositionHeight = 0.1f;
    private const float SelectionHeight = 0.2f;

    private HexMarks Marks => field ??= new HexMarks(Object);

    /// <summary>All places of the guide grid in one mesh.</summary>
    private Mesh GuideGrid => field ??= BuildGuideGrid();

    /// <summary>How far a group move takes the selection: its first tile goes to the current position.</summary>
    public HexCoord GetGroupOffset() => _curGridPos.Value - _selectedHexes[0].GridPos;

    protected override void OnLateFrame()
    {
        // EndFrame stays outside the condition: in Misc mode, or outside the Editor state, nothing
        // is drawn and it hides what the last frame showed.
        if (IsEditing && _mode.Value is LevelEditorModes.Tiles or LevelEditorModes.Regions)
            DrawGrid();
        Marks.EndFrame();
    }

    private void DrawGrid()
    {
        // The mesh already holds the position of every place, so it is drawn once, at the origin.
        Marks.Draw(HexCoord.Zero, GuideGrid, Config.ActiveHex.Material, GridHeight);
        DrawHex(_curGridPos.Value, Config.SelectedHex, PositionHeight);
        DrawHex(HexCoord.Zero, Config.OriginHex, GridHeight);
        foreach (GameHex hex in _selectedHexes)
        {
            DrawHex(hex.GridPos, Config.GroupRemovingHex, SelectionHeight);
            // The preview of a group move shows only while no placed tile lies at the current
            // position. GetGroupOffset reads the first selected tile, which exists inside this
            // loop.
            if (_currentGameHex.Value == null)
                DrawHex(hex.GridPos + GetGroupOffset(), Config.GroupSelectedHex, PositionHeight);
        }
    }

    private void DrawHex(HexCoord place, LevelEditorManagerConfig.MeshDrawConfig look, float height) =>
        Marks.Draw(place, look.Mesh, look.Material, height);

    private Mesh BuildGuideGrid()
    {
        var builder = new MeshBuilder();
        for (int q = -Config.GridSize; q <= Config.GridSize; q++)
        {
            for (int r = -Config.GridSize; r <= Config.GridSize; r++)
            {
                // DrawGrid marks the origin with OriginHex at the same height, so the grid leaves
                // it out. With a GridSize of 20 that makes 41 * 41 - 1 = 1680 places.
                if (q == 0 && r == 0)
                    continue;
                builder.Place = Matrix4x4.CreateTranslation(new HexCoord(q, r).WorldPosition());
                builder.Add(Config.ActiveHex.Mesh);
            }
        }

        return builder.Build("Guide grid");
    }
}
