/*
 * Pairs a kind of point of interest with its tile template.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Board.Grid;

public sealed record PoiTypeConfig(PoiTypes PoiType, ITemplate<PoiHexBase> Prefab);
