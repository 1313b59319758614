/*
 * Supplies the template that RoadsManager creates roads from, the cart road by default, outside
 * the JSON settings.
 */
using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Ambience.Decor;

namespace Oskavel.Game.Features.Production.Roads;

public sealed class RoadsManagerConfig : ToggleManagerConfigBase
{
    [JsonIgnore]
    public ITemplate<Road> Road { get; set; } = CartRoad.Template;
}
