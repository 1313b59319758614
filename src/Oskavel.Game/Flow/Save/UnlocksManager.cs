using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Save;

/// <summary>Knows what opens as the player gets on.</summary>
public sealed class UnlocksManager : Component;
