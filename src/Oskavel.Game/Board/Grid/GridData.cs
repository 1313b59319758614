using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Board.Grid;

/// <summary>How a board is saved. A record from outside may lack any of its parts.</summary>
public sealed class GridData
{
    public SaveData? BoardEffectsData { get; set; }
    public Features.NavMeshQuests.SaveData? NavMeshQuestData { get; set; }

    /// <summary>The placed tiles.</summary>
    public List<GameHexData?>? Cells { get; set; }

    /// <summary>The free slots.</summary>
    public List<BoundHexData?>? Bounds { get; set; }

    /// <summary>The points of interest.</summary>
    public List<PoiData?>? Pois { get; set; }

    /// <summary>Stones that have opened beside a pending tile, and that no goal has counted yet.</summary>
    public List<HexCoord>? UncountedLand { get; set; }

    public PickupsData? PickupsData { get; set; }

    public RegionsData? RegionsData { get; set; }

    /// <summary>The largest area that there ever was of each cover, in triangles. Grass is an older name of Plain.</summary>
    public int GrassMaxArea { get; set; }
    public int TownMaxArea { get; set; }
    public int ForestMaxArea { get; set; }
    public int FieldMaxArea { get; set; }
    public int WaterMaxArea { get; set; }
    public int MountainMaxArea { get; set; }
    public int PlantationMaxArea { get; set; }
    public int SandMaxArea { get; set; }
    public int SwampMaxArea { get; set; }
    public int CrystalMaxArea { get; set; }
}
