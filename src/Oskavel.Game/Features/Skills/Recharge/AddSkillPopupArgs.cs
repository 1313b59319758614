using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Skills.Recharge;

public sealed class AddSkillPopupArgs : PopupWithOfferArgs
{
    public SkillTypes SkillType { get; init; }

    public int SkillOfferCount { get; init; }

    /// <summary>With 0 the charges are not sold.</summary>
    public int OfferPrice { get; init; }

    public GameResourceTypes OfferResourceType { get; init; }

    /// <summary>Whether the charges can be had for an advertisement.</summary>
    public bool IsReward { get; init; }

    public string SkillAdsPlacment { get; init; } = "";

    /// <summary>Called with the payment, because the program may be closed before the popup is.</summary>
    public required Action<AddSkillResults> Earned { get; init; }
}
