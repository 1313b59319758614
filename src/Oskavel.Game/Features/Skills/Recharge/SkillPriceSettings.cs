using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Skills.Recharge;

/// <summary>What more charges of one skill cost.</summary>
public sealed class SkillPriceSettings
{
    public SkillTypes SkillType { get; set; }

    /// <summary>The charges that one purchase gives.</summary>
    public int SkillOfferCount { get; set; }

    /// <summary>Whether they can also be had for an advertisement.</summary>
    public bool IsRewarded { get; set; }

    /// <summary>For the first, second and later purchases of a level; the last price repeats.</summary>
    public List<int> Prices { get; set; } = [];

    public GameResourceTypes PriceResourceType { get; set; }
}
