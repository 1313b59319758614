using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>Draws a line around each tile of the board while the stored switch is on. The game ships with it off.</summary>
public sealed class VisualManager : ManagerBase<VisualManagerConfig>
{
    /// <summary>Above the furrows of fields.</summary>
    private const float OutlineHeight = 0.07f;

    private static readonly Mesh Outline = MeshGenerator.GetHexRimMesh(0.035f);
    private static readonly Material OutlineLook = new("Flat", "Hex outline") { Color = Color.Parse("3B2F23A0") };

    private readonly CompositeDisposable _whileOutlined = new();
    private GridBehaviour _gridBehaviour = null!;

    protected override void OnStart()
    {
        base.OnStart();
        _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();
        _whileOutlined.AddTo(_compositeDisposable);
        GameModel.GetBoolParam(GameKeys.OutlineEnabled, Config.IsOutlineEnabled).Subscribe(ShowOutlines).AddTo(_compositeDisposable);
    }

    /// <summary>The outline lies among the tile's covers, so that it moves, hides and goes with them.</summary>
    private static void AddOutline(GameHex hex)
    {
        if (CoversOf(hex) is { } covers)
            covers.AddMesh(Outline, OutlineLook, castsShadow: false).LocalPosition = new Vector3(0, OutlineHeight, 0);
    }

    private static SceneObject? CoversOf(GameHex hex) => (hex.HexVisual as HexVisual)?.CoversRoot;

    private void ShowOutlines(bool areShown)
    {
        _whileOutlined.Clear();
        foreach (GameHex hex in _gridBehaviour.GameHexes.Values)
        {
            if (areShown)
                AddOutline(hex);
            else
                CoversOf(hex)?.Child(Outline.Name)?.Destroy();
        }

        if (areShown)
            _gridBehaviour.GameHexes.Added.Subscribe(static added => AddOutline(added.Value)).AddTo(_whileOutlined);
    }
}
