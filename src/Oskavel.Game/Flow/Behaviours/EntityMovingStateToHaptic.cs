using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>A marker for templates. It has no behaviour.</summary>
public sealed class EntityMovingStateToHaptic : Component;
