namespace Oskavel.Engine.Scenes;

/// <summary>
/// Fills a field with the scene's component of the field's type, right before <c>OnWake</c>. The component must exist; it need not
/// have woken yet.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PeerAttribute : Attribute;
