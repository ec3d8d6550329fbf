-- Five Minutes Nobody Missed
local s = GetID()

local KINDS = {TYPE_TRAP, TYPE_SPELL, TYPE_MONSTER}

function s.isLoot(card, kind) return card:IsSetCard(0x217) and card:IsType(kind) and card:IsAbleToHand() end

function s.hasEachKind(_, p)
  for _, kind in ipairs(KINDS) do if not Duel.Has(s.isLoot, p, LOCATION_DECK, 0, 1, nil, kind) then return false end end
  return true
end

function s.shareOut(e, p)
  if not s.hasEachKind(e, p) then return end
  local loot = Group.Of()
  for _, kind in ipairs(KINDS) do loot:Add(Duel.Select(SELECT_ADD_TO_HAND, p, s.isLoot, LOCATION_DECK, 0, 1, 1, nil, kind)) end
  local share = Duel.PickAtRandom(p, loot, 1)
  Duel.SendToHand(share)
  Duel.Reveal(1 - p, share)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1}, aux.Summons(aux.IsChronofilchMonster, LOCATION_HAND | LOCATION_DECK)))
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    condition = aux.ArrivedEarlier, cost = aux.BanishSelf, possible = s.hasEachKind, operation = s.shareOut,
  })
end
