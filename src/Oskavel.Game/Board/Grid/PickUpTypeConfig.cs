/*
 * Pairs a kind of pickup with the template that builds it.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.SpecialTiles.Pickups;

namespace Oskavel.Game.Board.Grid;

public sealed record PickUpTypeConfig(PickUpTypes Type, ITemplate<PickUp> Prefab);
