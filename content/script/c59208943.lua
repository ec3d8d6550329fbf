-- Chronofilch Pawnbroker
local s, id = GetID()

local PLACES = LOCATION_DECK | LOCATION_GRAVE

function s.isKin(m) return m:IsSetCard(0x217) end
function s.isPledge(m) return aux.IsChronofilchMonster(m) and (not m:IsType(TYPE_XYZ) or m:IsCanBeSpecialSummoned()) end

function s.redeem(_, p)
  local pledge = Duel.Select(SELECT_OPERATE, p, s.isPledge, PLACES, 0):First()
  if not pledge then return end
  if pledge:IsType(TYPE_XYZ) then
    Duel.SpecialSummon(pledge, p)
  else
    for holder in Duel.Select(aux.Stringid(id, 1), p, aux.IsChronofilchXyz, LOCATION_MZONE, 0):Each() do Duel.Attach(holder, pledge) end
  end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, s.isKin, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE,
    cost = aux.DetachCost(1), possible = aux.Exists(s.isPledge, PLACES), operation = s.redeem,
  })
end
