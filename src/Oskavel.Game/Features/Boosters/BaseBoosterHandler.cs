using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.Views;

namespace Oskavel.Game.Features.Boosters;

/// <summary>
/// An active booster. Each source of the booster (picks and level rules, bonus tiles) has a <see cref="BonusInfo"/> that it shares
/// with the handler, so that a changed count takes effect at once.
/// </summary>
public abstract class BaseBoosterHandler(Booster booster) : IBonusInfo
{
    private readonly List<BonusInfo> _records = [];

    /// <summary>A number of its own for each kind, and for each cover where the kind has one.</summary>
    public int Id => booster.Id;

    public BonusTypes BonusType => booster.BonusType;

    public ITemplate<BonusImage>? BonusImageTemplate => booster.BonusImageTemplate;

    public ITemplate<BonusImage>? BonusImageTemplateContemporary => booster.BonusImageTemplateContemporary;

    public CoverTypes CoverType => booster.CoverType;

    public bool IsAds => booster.IsAds;

    public bool HasUi => booster.HasUi;

    /// <summary>The uses of all its sources together.</summary>
    public int UsedCount
    {
        get
        {
            int sum = 0;
            foreach (BonusInfo record in _records)
                sum += record.UsedCount;
            return sum;
        }
    }

    /// <summary>The period in turns that a level rule gives; 0 otherwise.</summary>
    protected int TurnCount => _records.Find(static record => record.TurnCount > 0)?.TurnCount ?? 0;

    public string GetTitleText(BiomeTypes biomeType) => booster.GetTitleText(biomeType);

    /// <summary>Names the amount of one use, unless the kind says otherwise.</summary>
    public virtual string GetDescriptionText(BiomeTypes biomeType) => booster.GetDescriptionText(biomeType);

    public virtual string GetDescriptionText(BiomeTypes biomeType, int count) => booster.GetDescriptionText(biomeType, count);

    /// <summary>The amount of all uses together.</summary>
    public virtual int GetBonus() => booster.AmountPerUse * UsedCount;

    /// <summary>Called once, when the booster is first granted in a level.</summary>
    public virtual void Activate()
    {
    }

    /// <summary>Called after every change of the uses, also the first.</summary>
    public virtual void Update()
    {
    }

    internal void Share(BonusInfo record)
    {
        if (!_records.Contains(record))
            _records.Add(record);
    }
}

public abstract class BaseBoosterHandler<T>(T booster) : BaseBoosterHandler(booster)
    where T : Booster
{
    protected T Booster { get; } = booster;
}
