using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Board.Covers;

/// <summary>What a part of a cover is drawn with in one state.</summary>
public readonly record struct CoverSwitcherMaterialData(CoverStates CoverState, Material Material);
