/*
 * Kinds of reward, written to JSON by name, so renaming one breaks settings that use it.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Features.SuperTiles.Settings;

[JsonConverter(typeof(StringEnumConverter))]
public enum SuperTileRewardType
{
    Score = 0,
    Soft = 1,
    Hard = 2,
    Tile = 3,
}
