namespace Oskavel.Game.Features.Production;

/// <summary>Lets productions reach their levels sooner. The percentages of all registered discounts add up.</summary>
public interface IProdProgressDiscount
{
    /// <summary>By how many percent the targets of levels shrink.</summary>
    int GetPercentDiscount();
}
