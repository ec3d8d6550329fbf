-- Hexwork Prentice Piece
local s = GetID()

function s.twinOf(card) return aux.CanSearch(function(other) return other:IsCode(card:GetCode()) end) end
function s.hasTwin(card, _, p) return card:IsSpell() and Duel.Has(s.twinOf(card), p, LOCATION_DECK) end
function s.isSpent(card) return card:IsSpell() and card:IsAbleToRemove() end
function s.ofLevel(level) return aux.CanSummon(function(m) return m:IsSetCard(0x128) and m:IsLevel(level) end) end

function s.copy(e, p)
  local model = e:GetTargets():First()
  local twin = model and Duel.Find(s.twinOf(model), p, LOCATION_DECK):First()
  if not twin then return end
  Duel.SendToHand(twin)
  Duel.Reveal(1 - p, twin)
  Duel.ShuffleDeck(p)
end

function s.levels(p)
  local levels = {}
  for level = 1, math.min(12, #Duel.Find(s.isSpent, p, LOCATION_GRAVE)) do
    if Duel.Has(s.ofLevel(level), p, LOCATION_DECK) then levels[#levels + 1] = level end
  end
  return levels
end

s.spend = {
  can = function(_, p) return #s.levels(p) > 0 end,
  act = function(e, p)
    e:SetLabel(Duel.AnnounceNumber(p, table.unpack(s.levels(p))))
    aux.BanishCost(s.isSpent, LOCATION_GRAVE, e:GetLabel()).act(e, p)
  end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, target = aux.Target(s.hasTwin, LOCATION_GRAVE, LOCATION_GRAVE), operation = s.copy,
  })
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, cost = aux.Both(aux.BanishSelf, s.spend),
    operation = function(e, p) aux.SummonFrom(p, s.ofLevel(e:GetLabel()), LOCATION_DECK) end,
  })
end
