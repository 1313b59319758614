using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Skills;

/// <summary>Keeps a tile of the hand for later.</summary>
public sealed class StashSkill : SkillBase
{
    private readonly ReactiveValue<HexCoverData?> _stashHex = new();

    /// <summary>Null when nothing is put away.</summary>
    public ReadOnlyReactiveValue<HexCoverData?> StashHex => _stashHex;

    public bool HasTile => _stashHex.Value != null;

    public override SkillTypes GetSkillType() => SkillTypes.Stash;

    /// <summary>Whether the tile that is put away has a piece of a group of templates.</summary>
    public bool HasCoverName(string coverName) =>
        _stashHex.Value?.Elements.Any(element => element.CoverName == coverName) == true;
}
