-- What the Wind Brings Back
local s, id = GetID()

local PLACES = LOCATION_GRAVE | LOCATION_DECK

function s.filter(card)
  if card:IsLocation(LOCATION_DECK) then return aux.IsWindToy(card) and card:IsAbleToHand() end
  if card:IsCode(id) then return card:IsAbleToRemove() and Duel.CountCards(card:GetOwner(), LOCATION_DECK) >= 2 end
  return aux.IsWindMonster(card) and card:IsCanBeSpecialSummoned()
end

function s.operation(_, p)
  local found = Duel.Select(SELECT_OPERATE, p, s.filter, PLACES, 0):First()
  if not found then return end
  if found:IsLocation(LOCATION_DECK) then
    Duel.SendToHand(found)
    Duel.Reveal(1 - p, found)
  elseif found:IsMonster() then
    Duel.SpecialSummon(found, p)
  elseif Duel.Banish(found) > 0 then
    Duel.Draw(p, 2)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_SEARCH | CATEGORY_FROM_GRAVE | CATEGORY_FROM_DECK | CATEGORY_BANISH | CATEGORY_DRAW,
    possible = aux.Exists(s.filter, PLACES), operation = s.operation,
  })
end
