using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Board.Grid;

public sealed record PoiTypeConfig(PoiTypes PoiType, ITemplate<PoiHexBase> Prefab);
