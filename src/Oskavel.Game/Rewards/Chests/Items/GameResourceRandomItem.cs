namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>One of several resources, each as likely as the others.</summary>
public sealed class GameResourceRandomItem() : ItemDataBase(ItemType.ResourceRandom)
{
    public IReadOnlyList<ResourceData> ResourceDatas { get; init; } = [];

    public override string ToString() => $"{ItemType} | {(ResourceDatas is [var first, ..] ? first.ResourceType : null)}...";
}
