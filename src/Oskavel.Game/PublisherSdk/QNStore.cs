namespace Oskavel.Game.PublisherSdk;

/// <summary>The stores in which the publisher sells games.</summary>
public enum QNStore
{
    Google = 0,
    Amazon = 1,
}
