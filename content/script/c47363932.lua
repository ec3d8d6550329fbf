-- Rag-and-Bolt Wyvern
local s = GetID()

function s.isEarth(m) return m:IsAttribute(ATTRIBUTE_EARTH) end
function s.isJunk(m) return s.isEarth(m) and m:IsRace(RACE_MACHINE) end
function s.isSpare(m) return s.isJunk(m) and m:IsLevel(4) end

function s.salvage(e, p)
  if Duel.SpecialSummon(e:GetTargets(), p) > 0 then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, LOCATION_ONFIELD, 0)) end
end

function s.wasScrapped(m, e, p)
  return m ~= e:GetHandler() and s.isEarth(m) and m:IsReason(REASON_EFFECT) and m:IsPreviousControler(p) and m:IsPreviousLocation(LOCATION_MZONE)
end

function s.replace(_, p)
  if #aux.SummonFrom(p, s.isSpare, LOCATION_DECK) > 0 then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, LOCATION_ONFIELD, LOCATION_ONFIELD)) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(g) return g:Any(s.isJunk) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, operation = s.salvage, also = CATEGORY_DESTROY}, aux.Revives(s.isEarth)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, range = LOCATION_MZONE, filter = s.wasScrapped, desc = TEXT_ALWAYS_ASK, count = 1, key = 2, operation = s.replace,
    also = CATEGORY_DESTROY,
  }, aux.Summons(s.isSpare, LOCATION_DECK)))
end
