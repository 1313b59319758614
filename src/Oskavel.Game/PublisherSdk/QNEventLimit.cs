namespace Oskavel.Game.PublisherSdk;

/// <summary>Whether the publisher wants repeats of an offer event thinned out.</summary>
public enum QNEventLimit
{
    Disabled = 0,
    Enabled = 1,
}
