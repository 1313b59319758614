namespace Oskavel.Game.Features.MysticHexes;

/// <summary>What a mystic hex becomes.</summary>
public enum MysticActivationResultType
{
    None = 0,
    Copy = 1,
    Production = 2,
    Custom = 3,
}
