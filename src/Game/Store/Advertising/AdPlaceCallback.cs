/*
 * The shape of the events in Ads, which pass on a place's name.
 */
namespace Noxa;

public delegate void AdPlaceCallback(string placeId);
