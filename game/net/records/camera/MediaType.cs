/*
 * Tells photo from film; no member is 0, so an unset field matches neither.
 */
namespace Mewkin2.Net;

public enum MediaType
{
    Photo = 1,
    Movie = 2,
}
