using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Skills;

/// <summary>Knows the perks that the player has bought.</summary>
public sealed class PerkManager : Component;
