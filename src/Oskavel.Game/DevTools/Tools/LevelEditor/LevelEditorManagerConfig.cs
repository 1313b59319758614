/*
 * Supplies the look of the board marks and the list of modes from which the editor is assembled.
 * LevelEditorManager draws with the meshes and materials and creates a controller from each mode
 * entry, while LevelEditorScreen creates a view and a button from the same entries. Apart from
 * GridSize the properties are kept out of JSON and are built in code with the config object.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.LevelEditor.Modes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.DevTools.Tools.LevelEditor;

public sealed class LevelEditorManagerConfig : ManagerConfigBase
{
    /// <summary>How far the guide grid reaches from the origin along each axis.</summary>
    public int GridSize { get; set; } = 20;

    /// <summary>Marks every place of the guide grid.</summary>
    [JsonIgnore]
    public MeshDrawConfig ActiveHex { get; } = new(MeshGenerator.GetHexRimMesh(0.02f), HexMarks.Paint(Color.Parse("20252D40")));

    /// <summary>
    /// LevelEditorManager draws this in the gap that the guide grid leaves at the origin.
    /// </summary>
    [JsonIgnore]
    public MeshDrawConfig OriginHex { get; } = new(MeshGenerator.GetHexRimMesh(0.08f), HexMarks.Paint(Color.Parse("20252DC0")));

    /// <summary>Marks the current position.</summary>
    [JsonIgnore]
    public MeshDrawConfig SelectedHex { get; } = new(MeshGenerator.GetHexRimMesh(0.14f), HexMarks.Paint(Color.Parse("FFC933")));

    /// <summary>Marks where a group move would put the selection.</summary>
    [JsonIgnore]
    public MeshDrawConfig GroupSelectedHex { get; } = new(MeshGenerator.GetHexMesh(), HexMarks.Paint(Color.Parse("3D74B880")));

    /// <summary>Marks the selected tiles.</summary>
    [JsonIgnore]
    public MeshDrawConfig GroupRemovingHex { get; } = new(MeshGenerator.GetHexMesh(), HexMarks.Paint(Color.Parse("E4523F80")));

    /// <summary>In the order of their buttons.</summary>
    [JsonIgnore]
    public IReadOnlyList<ModeConfig> ModesConfigs { get; } =
    [
        ModeOf<TilesEditorView, TilesEditorController>(LevelEditorModes.Tiles, "Tiles"),
        ModeOf<RegionsEditorView, RegionsEditorController>(LevelEditorModes.Regions, "Regions"),
        ModeOf<MiscEditorView, MiscEditorController>(LevelEditorModes.Misc, "Misc"),
    ];

    /// <summary>
    /// The mode given here must be the one that TView and TController pass to their base
    /// constructors. Otherwise the button would switch to a mode in which its view stays hidden and
    /// its controller inactive.
    /// </summary>
    private static ModeConfig ModeOf<TView, TController>(LevelEditorModes mode, string buttonText)
        where TView : LevelEditorModeView, new()
        where TController : LevelEditorModeController, new() =>
        new(mode, buttonText, new UITemplate<TView>(), new Template<TController>(typeof(TController).Name, static root => root.Add<TController>()));

    public sealed record MeshDrawConfig(Mesh Mesh, Material Material);

    /// <summary>
    /// View and Controller are templates, not instances: nothing is created until the screen or the
    /// manager calls Create on them.
    /// </summary>
    public sealed record ModeConfig(
        LevelEditorModes Mode, string ButtonText, ITemplate<LevelEditorModeView> View, ITemplate<LevelEditorModeController> Controller);
}
