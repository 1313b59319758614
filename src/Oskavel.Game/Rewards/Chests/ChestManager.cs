using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Opens chests.</summary>
public sealed class ChestManager : Component;
