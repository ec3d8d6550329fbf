-- Embercrest Warden of the Ridge
local s = GetID()

s.isWanted = aux.CanSearch(function(card) return card:IsSetCard(0x1BE) end)

function s.differsFrom(card, other) return s.isWanted(card) and not card:IsCode(other:GetCode()) end

function s.materials(p)
  local all = Group.Of()
  for m in Duel.GetCards(p, LOCATION_MZONE, 0):Each() do all:Add(m:GetOverlayGroup()) end
  return all
end

function s.canSearch(_, p)
  if #s.materials(p) < 2 then return false end
  local found = Duel.Find(s.isWanted, p, LOCATION_DECK)
  return #found > 1 and found:Any(s.differsFrom, found[1])
end

function s.search(e, p)
  if not s.canSearch(e, p) then return end
  Duel.SendToGrave(Duel.SelectFrom(p, s.materials(p), 2, 2, SELECT_DETACH_MATERIAL))
  local first = aux.Search(p, s.isWanted):First()
  aux.Search(p, s.differsFrom, LOCATION_DECK, 1, 1, first)
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  aux.AddStoking(c, aux.IsEmbercrestMonster)
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = s.canSearch, operation = s.search,
  })
end
