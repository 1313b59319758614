/*
 * Adds no settings of its own to those of ToggleManagerConfigBase.
 */
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Construction;

public sealed class ConstructionManagerConfig : ToggleManagerConfigBase;
