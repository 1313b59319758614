/*
 * Adds the hex tools to a child of the menu's object and gives each a button. All buttons share
 * AddTool, which hands the board's current tiles to every tool before it runs the chosen one. The
 * side slider only stores its value, which takes effect at the next press.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>Runs the tools for the hex geometry on the tiles of the board.</summary>
public sealed class HexToolsDevMenuContent : DevMenuContent
{
    private const string TabName = "Debug/Hex geometry";

    public override void AddContent()
    {
        SceneObject tools = _devMenu.Object.AddChild(nameof(GridInGameTools)).Add<GridInGameTools>().Object;
        SplineDev outline = tools.Add<SplineDev>();
        GridTests tests = tools.Add<GridTests>();
        HexBorderDev border = tools.Add<HexBorderDev>();

        _devMenu.CreateIntSlider("Side", tests.BorderIndex, 0, 5, side => tests.BorderIndex = side, invokeOnCreate: false, TabName);
        AddTool("Show the ends of that side", tests.CreateBorders);
        AddTool("Show the hexes at that side of the last tile", border.ShowJoins);
        AddTool("Show the corners of the outline", outline.ShowVertexes);
        AddTool("Log the corners of each tile", tests.CreateOutline);

        void AddTool(string label, Action run) => _devMenu.CreateButton(label, () =>
        {
            List<HexCoord> tiles = [.. Require<GridBehaviour>().GameHexes.Keys];
            // An empty board must stop here, because tiles[^1] below would throw.
            if (tiles.Count == 0)
            {
                _devMenu.ShowMessage("The board has no tiles.");
                return;
            }

            (outline.Hexes, tests.HexCoords, border.HexBorder) = (tiles, tiles, tiles[^1].GetBorder(tests.BorderIndex));
            // Runs after the assignment above, since the tools work on what their properties hold.
            run();
        }, TabName);
    }
}
