-- One More for Supper
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_DECK

function s.guestOf(host)
  return function(m) return aux.IsKorvathMonster(m) and m:IsLevel(4) and (m:IsRace(host:GetRace()) or m:IsAttribute(host:GetAttribute())) end
end

function s.isHost(m, _, p) return m:IsType(TYPE_FUSION) and Duel.Has(aux.CanSummon(s.guestOf(m)), p, PLACES) end

function s.operation(e, p)
  local host = Duel.Select(SELECT_REVEAL, p, s.isHost, LOCATION_EXTRA, 0, 1, 1, nil, e, p):First()
  if not host then return end
  Duel.Reveal(1 - p, host)
  aux.SummonFrom(p, s.guestOf(host), PLACES)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, possible = aux.Exists(s.isHost, LOCATION_EXTRA), operation = s.operation,
  })
end
