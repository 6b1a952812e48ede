using Modules.Corvex.Ioc;

namespace Modules.General;

/// <summary>The player can now be asked for consent.</summary>
public sealed class PrivacyFirstGdprPopupReadyToShow : IEvent;

/// <summary>The player's personal data was deleted.</summary>
public sealed class PrivacyPersonalDataDeletingDetected : IEvent;
