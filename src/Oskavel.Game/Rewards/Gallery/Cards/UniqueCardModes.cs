namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>Where the card of a landmark is shown. Only the gallery's pays the gems for the unlock.</summary>
public enum UniqueCardModes
{
    Gallery,
    Chest,

    /// <summary>The card names the landmark also while it is locked.</summary>
    Offer,
}
