using Newtonsoft.Json;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>A cell with effects: on the board, or as an offset from the tile that carries it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Hex
{
    [JsonProperty("Effects")]
    private readonly List<EffectBase> _effects = [];

    public Hex()
    {
    }

    public Hex(HexCoord hexCoord, IEnumerable<EffectBase> effects)
    {
        HexCoord = hexCoord;
        _effects.AddRange(effects);
    }

    /// <summary>The same cell with effects of its own.</summary>
    public Hex(Hex source)
        : this(source.HexCoord, source._effects.Select(effect => effect.Clone()))
    {
    }

    [JsonProperty("Pos")]
    public HexCoord HexCoord { get; private set; }

    public IReadOnlyList<EffectBase> Effects => _effects;
}
