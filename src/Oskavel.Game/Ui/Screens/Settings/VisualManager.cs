using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using R3;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>Draws a line around each tile of the board while the stored switch is on. The game ships with it off.</summary>
public sealed class VisualManager : ManagerBase<VisualManagerConfig>
{
    /// <summary>Above the furrows of fields.</summary>
    private const float LandHeight = 0.07f;

    private const float WaterHeight = -0.02f;

    /// <summary>By the sides that lie on water, one bit each.</summary>
    private static readonly Lazy<Mesh>[] Outlines = [.. Enumerable.Range(0, HexExt.FullPattern + 1).Select(static wet => new Lazy<Mesh>(() => MakeOutline(wet)))];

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
    private static void ShowOutline(GameHex hex)
    {
        if (CoversOf(hex) is not { } covers || hex.HexCoverData is not { } tile)
            return;

        int wet = tile.Elements.Where(static piece => piece.CoverType is CoverTypes.Water or CoverTypes.Swamp)
            .Aggregate(0, static (sides, piece) => sides | piece.Pattern & HexExt.FullPattern);
        Mesh outline = Outlines[wet].Value;
        if (covers.Child(outline.Name) is { } shown)
            shown.Require<MeshRenderer>().Mesh = outline;
        else
            covers.AddMesh(outline, OutlineLook, castsShadow: false);
    }

    /// <summary>Along water the line lies low. Beside land it rises at the bank, so that it has no gap.</summary>
    private static Mesh MakeOutline(int wetSides)
    {
        const float Inner = 0.965f, Bank = 0.28f;
        var builder = new MeshBuilder();
        for (int side = 0; side < 6; side++)
        {
            Vector3 start = HexCoord.CornerVector(side - 1).ConvertToVector3(), end = HexCoord.CornerVector(side).ConvertToVector3();
            float height = HeightAt(side), before = MathF.Max(height, HeightAt(side + 5)), after = MathF.Max(height, HeightAt(side + 1));
            AddPiece(0, Bank, before, height);
            AddPiece(Bank, 1 - Bank, height, height);
            AddPiece(1 - Bank, 1, height, after);

            void AddPiece(float from, float to, float fromHeight, float toHeight)
            {
                Vector3 first = Vector3.Lerp(start, end, from), last = Vector3.Lerp(start, end, to);
                Vector3 low = new(0, fromHeight, 0), high = new(0, toHeight, 0);
                builder.Face(first + low, first * Inner + low, last * Inner + high, last + high);
            }
        }

        return builder.Build("Hex rim");

        float HeightAt(int side) => (wetSides >> side % 6 & 1) != 0 ? WaterHeight : LandHeight;
    }

    private static SceneObject? CoversOf(GameHex hex) => (hex.HexVisual as HexVisual)?.CoversRoot;

    private void ShowOutlines(bool areShown)
    {
        _whileOutlined.Clear();
        foreach (GameHex hex in _gridBehaviour.GameHexes.Values)
        {
            if (areShown)
                ShowOutline(hex);
            else
                CoversOf(hex)?.Child(Outlines[0].Value.Name)?.Destroy();
        }

        if (areShown)
        {
            _gridBehaviour.OnHexGridUpdatedAsObservable()
                .Select(_gridBehaviour.GetGameHex)
                .WhereNotNull()
                .Subscribe(ShowOutline)
                .AddTo(_whileOutlined);
        }
    }
}
